/*
 * Lays out a quest map screen in layers: the map at the back, then the controls, an overlay for
 * derived views, and a black mask on top. The flags given to the constructor decide which controls
 * exist. UIPresenter fills the map layer through CreateQuestMap, plays the fade of the mask and
 * finally hides it.
 */
using SkiaSharp;
using Tarvo.Presenter;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.MainQuest;

/// <summary>The controls over a quest map: the star box on the left, the continue button on the right.</summary>
public class UIView : BaseView
{
    const string MapIn = "MapIn";

    readonly SceneObject _mapParent = new("Map");
    readonly SceneObject _sdParent = new("Figure");
    readonly CustomButton _goOnButton = Ui.Primary("", size: 48);
    readonly Image _maskImage = new() { Color = SKColors.Black };
    /// <summary>
    /// Fades the mask from 1 to 0 in .3 seconds. The clip finds its target by the name "Mask",
    /// which the constructor gives to the image, so change both together.
    /// </summary>
    readonly ClipPlayer _mapInAnimation = new(new Clip(MapIn, .3f).Alpha("Mask", (0, 1), (.3f, 0)));

    readonly MapControls _controls;

    public UIView(MapControls controls = MapControls.All)
    {
        _controls = controls;
        Place.Stretch();
        _mapParent.Place.Stretch();
        _maskImage.Place.Stretch();
        // The figure waits here unseen until the map makes use of it.
        _sdParent.Active = false;
        this.With(_mapInAnimation).Put(_mapParent, _sdParent);
        // A control whose flag is missing is never created and its property stays null, so callers
        // use "?.".
        if (controls.HasFlag(MapControls.ScentBox))
            this.Put((ScentBox = new()).View.OnScreen(32, 908, 760, 140, LayoutAlign.LowerLeft));
        if (controls.HasFlag(MapControls.Campaign))
            this.Put((CampaignButton = new()).View.OnScreen(1640, 156, 248, 92, LayoutAlign.UpperRight));
        if (controls.HasFlag(MapControls.Collector))
            this.Put(
                new CollectorButtonPresenter().OnScreen(1780, 272, 96, 96, LayoutAlign.UpperRight),
                Ui.Text(Type.OnPicture with { Size = 22 }, "コレクション").OnScreen(1756, 368, 144, 30, LayoutAlign.UpperRight)
            );
        if (controls.HasFlag(MapControls.Tips))
            this.Put((TipsButton = new() { TipsKind = Data.Enum.Share.TipsEnum.TIPS_KIND.Campaign }).OnScreen(32, 132, 64, 64));
        // The order matters: the mask is put last to cover the controls and the overlay as well.
        this.Put(
            _goOnButton.OnScreen(1428, 912, 460, 136, LayoutAlign.LowerRight).Named("GoOn").Hidden(),
            Overlay,
            _maskImage.Named("Mask")
        );
    }

    public ScentBoxPresenter? ScentBox { get; }
    public CampaignButtonPresenter? CampaignButton { get; }
    public TipsButtonPresenter? TipsButton { get; }

    /// <summary>For the controls that other kinds of maps add.</summary>
    protected SceneObject Overlay { get; } = Ui.Layer("Overlay");
    public Observable<Unit> GoOnObservable => _goOnButton.Clicked;

    /// <summary>Moves it behind everything else on the screen.</summary>
    public void Initialize() => Object.SetFirst();

    /// <summary>Creates the map from the chapter's own template.</summary>
    public async Task<SceneObject?> CreateQuestMap(string assetPath)
    {
        // The old map goes before the new one loads, so a failed load leaves this layer empty and
        // returns null.
        _mapParent.DestroyAllChildren();
        return await LoadPrefabAsset(assetPath) is { } template && !IsGone ? vInstantiate(template, _mapParent) : null;
    }

    public void SetSDObject(SceneObject sdObj)
    {
        sdObj.SetParent(_sdParent);
        sdObj.Active = false;
    }

    /// <summary>
    /// Does nothing while there is no map.
    /// </summary>
    public void FocusScroll(float abscissa) => _mapParent.GetInChildren<MapView>(inactive: true)?.Focus(abscissa);

    /// <param name="questName">Empty when everything here has been won.</param>
    public void SetGoOn(string questName)
    {
        // Needs both the flag and a name, so a map without the GoOn control never shows the
        // button.
        _goOnButton.Object.Active = _controls.HasFlag(MapControls.GoOn) && questName.Length > 0;
        _goOnButton.Say($"{questName}へ進む");
    }

    public virtual async Task PlayMapInAnimation()
    {
        _mapInAnimation.Play(MapIn);
        await Wait.Until(() => !_mapInAnimation.IsPlaying, Gone);
    }

    public void HideMask() => _maskImage.Object.Active = false;
}
