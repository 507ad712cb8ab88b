namespace Tarvo.View;

/// <summary>The base of the dialogs that explain something page by page.</summary>
public abstract class PagedTipsDialogView : DialogView
{
    private protected readonly TipsPages _pages = new();

    protected PagedTipsDialogView() => Body(_pages);

    /// <param name="content">The words of a page that has no picture.</param>
    protected async Task ShowPage(string assetName, string content = "")
    {
        var hasPicture = assetName.Length > 0;
        _pages.Text = hasPicture ? "" : content;
        if (hasPicture)
            // The page before stays until the new one is there.
            await SetImage(_pages.Picture, assetName, isDefault: _pages.HasPicture, cancellation: Gone);
        _pages.HasPicture = hasPicture;
    }

    /// <summary>On any page, though only the last shows the close button.</summary>
    public override Task OnBackKey(Action action)
    {
        CloseWithoutButton?.Invoke();
        return Task.CompletedTask;
    }
}
