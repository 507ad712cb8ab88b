using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>The rewards, below a plate if there is one.</summary>
public sealed class UnPackRewardItemListDialogView : DialogView
{
    readonly Image _plateImage = new() { TakesHits = false };
    readonly CustomButton _skipButton = Ui.Quiet("すべて見る");
    readonly CustomButton _closeButton = Ui.Primary("OK");
    readonly Panel _panel;

    public UnPackRewardItemListDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        this.DarkenBelow();
        CloseButtonObservable = this.TapsOutside().Merge(_closeButton.Clicked);
        // Beside the other button, which keeps its place when this one disappears.
        _skipButton.Hidden().Floating().Place.Pin(1, 0).At(-56, 54).Sized(240, 84);
        _panel = Ui.Dialog("獲得報酬", 1112, _plateImage.Room(480, 120).Hidden(), Grid, Ui.Buttons(_closeButton), _skipButton);
        Body(_panel);
    }

    public RewardGridView Grid { get; } = new();

    /// <summary>Sent by the close button, or on a tap outside the dialog.</summary>
    public Observable<Unit> CloseButtonObservable { get; }
    public Observable<Unit> SkipButtonObservable => _skipButton.Clicked;

    public void Initialize(string title)
    {
        if (title.Length > 0)
            _panel.Title = title;
        this.PlaySound("reward").Forget();
    }

    /// <summary>If the plate can't be loaded, it leaves no gap.</summary>
    public async Task SetResultPlateImage(string assetName)
    {
        _plateImage.Sprite = await LoadTextureAsset(assetName, cancellation: Gone);
        _plateImage.Object.Active = _plateImage.Sprite is not null;
    }

    public void SkipButtonSetActive(bool isActive) => _skipButton.Object.Active = isActive;

    /// <summary>The first press shows everything, the next one closes the dialog.</summary>
    public override Task OnBackKey(Action action)
    {
        if (!_skipButton.Object.Active)
            return base.OnBackKey(action);
        PressQuietly(_skipButton);
        return Task.CompletedTask;
    }
}
