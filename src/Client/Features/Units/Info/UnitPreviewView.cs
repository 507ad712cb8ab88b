using System.Numerics;
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.View.UnitList;

/// <summary>The selected unit on the pedestal of its grade. The gains of a step rise over it.</summary>
public sealed class UnitPreviewView : BaseView
{
    const float SdFadeOutTime = .3f;

    [Inject]
    readonly UnitShareAssets _unitShareAssets;

    readonly SDViewerView _figure = new();
    readonly CanvasGroup _figureGroup = new();
    readonly Image _pedestalSprite = new() { TakesHits = false };
    readonly PictureFrame _window;
    readonly Canvas _sdCameraObject = new() { OverridesSorting = true, SortingOrder = AttainmentUpAnimationView.Order + 1 };
    readonly EnhancedDiffPool _enhancedDiffPool;

    public UnitPreviewView()
    {
        var startRange = new SceneObject("Gains");
        // To the left of the unit, so that its face stays visible.
        startRange.Place.Stretch(136, 20, 322, 100);
        _pedestalSprite.Place.Pin(.5f, 0).At(0, 6).Sized(264, 88);
        _window = Ui.Window(26, Ui.Backdrop(Land.Meadow), _pedestalSprite.Hidden()).Placed(static p => p.Stretch());
        this.Put(_window, startRange, _sdCameraObject);
        _enhancedDiffPool = new(startRange);
        _figure.With(_figureGroup);
        PlaceFigure(isLarge: false);
    }

    public void SetPedestalSprite(UnitDTO unit)
    {
        _pedestalSprite.Sprite = _unitShareAssets.GetPedestalImage(unit.CurrentEvolutionStatusMaster.Grade);
        _pedestalSprite.Object.Active = true;
    }

    /// <summary>The last call counts, whichever figure is loaded first.</summary>
    public Task CreateSD(string assetName) => _figure.SetSD(assetName);

    public void SetSDMotion(string motionName) => _figure.SetSDMotion(motionName, null);

    /// <summary>During the animation of a new star, shows the figure large and in front, outside its window.</summary>
    public void SetSDCameraActive(bool isActive)
    {
        PlaceFigure(isActive);
        _ = isActive ? _figure.SlideIn(120, 0, .2f) : _figure.SlideIn(0, 0);
    }

    void PlaceFigure(bool isLarge)
    {
        _figure.Object.SetParent(isLarge ? _sdCameraObject : _window);
        _figure.Place.Pin(.5f, 0).At(0, 52).Sized(0, 0);
        _figure.Place.LocalScale = new(isLarge ? 2 : 1.3f);
        if (isLarge)
            _figure.Place.Position = Object.Parent!.GetInParents<Canvas>()!.Place.Position + new Vector3(640, -470, 0);
    }

    /// <summary>Fades the large figure out with the animation. It then appears in its window again.</summary>
    public void FadeOutLargeSD() => _figureGroup.FadeTo(0, AttainmentUpAnimationView.FadeOutTime).Unscaled();

    public void FadeOutSD() => _figure.FadeOut(SdFadeOutTime);

    /// <summary>Makes the unit cheer, and starts one text per frame.</summary>
    public async Task CreateEnhancedDiffs(IReadOnlyList<string> diffTexts)
    {
        _figure.SetSDMotion(SDMotionEnum.GetWinName, () => SetSDMotion(SDMotionEnum.GetWaitName));
        foreach (var (line, text) in diffTexts.Index())
        {
            _enhancedDiffPool.Play(text, line, diffTexts.Count).Forget();
            await Wait.NextFrame(Gone);
        }
        await this.PlaySound("levelup");
    }

    protected override void OnDestroyed()
    {
        _enhancedDiffPool.Dispose();
        base.OnDestroyed();
    }
}
