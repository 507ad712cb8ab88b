namespace Tarvo.View;

/// <summary>The base of the dialogs that explain something page by page.</summary>
public abstract class PagedTipsDialogView : DialogView
{
    private protected readonly TipsPages _pages = new();

    protected PagedTipsDialogView() => Body(_pages);

    /// <param name="content">The text of a page without a picture.</param>
    protected async Task ShowPage(string assetName, string content = "")
    {
        var hasPicture = assetName.Length > 0;
        _pages.Text = hasPicture ? "" : content;
        if (hasPicture)
            // The previous page stays until the new one has loaded.
            await SetImage(_pages.Picture, assetName, isDefault: _pages.HasPicture, cancellation: Gone);
        _pages.HasPicture = hasPicture;
    }

    /// <summary>Closes the dialog on any page, though only the last one shows the close button.</summary>
    public override Task OnBackKey(Action action)
    {
        CloseWithoutButton?.Invoke();
        return Task.CompletedTask;
    }
}
