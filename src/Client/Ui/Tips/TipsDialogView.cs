using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>Tips of a screen or an event. It appears with its first page.</summary>
public sealed class TipsDialogView : PagedTipsDialogView
{
    public Observable<Unit> onClick_CloseButton => _pages.CloseButton.Clicked;
    public Observable<Unit> onClick_LeftButton => _pages.LeftButton.Clicked;
    public Observable<Unit> onClick_RightButton => _pages.RightButton.Clicked;

    /// <summary>A way out in the corner, for pages that needn't be read to the end.</summary>
    public Observable<Unit> AddCloseMark()
    {
        var mark = Ui.IconButton(Sign.Close, Act.Quiet, 72);
        mark.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        mark.Place.Pin(1, 1).At(16, 16);
        _pages.Put(mark.Named("CloseMark"));
        return mark.Clicked;
    }

    /// <summary>On any page, though only the last shows the close button.</summary>
    public override Task OnBackKey(Action action)
    {
        CloseWithoutButton?.Invoke();
        return Task.CompletedTask;
    }

    protected override void OnEnabled()
    {
        InitAnimation();
        _pages.CanClose = false;
    }

    public async Task Show(string assetName, string content = "")
    {
        await ShowPage(assetName, content);
        if (!IsGone)
            ShowAnimation();
    }

    public void SetPageNumber(int current, int max) => _pages.Number = $"{current} / {max}";

    public void UpdateButton(int currentIndex, int maxIndex)
    {
        _pages.LeftButton.Interactable = currentIndex > 0;
        _pages.RightButton.Interactable = currentIndex < maxIndex;
        if (currentIndex >= maxIndex)
            _pages.CanClose = true;
    }
}
