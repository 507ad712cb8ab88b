/*
 * Builds the header from two parts, the title and the player info with the menu button, and moves
 * them in and out as SharedSceneModel asks. Its ShowHeader waits for the flag set in OnEnabled,
 * then asks for the title. The title's presenter sets a second flag when enabled, and only then
 * does the model send the remaining settings. Disabling the header resets both flags, so the next
 * ShowHeader waits again.
 */
using Mirel.MVRP.View;
using Tarvo.Model;
using Tarvo.Presenter.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The header of a screen. It shows what <see cref="SharedSceneModel"/> contains, and is empty until a screen needs it.</summary>
public sealed class ShareHeaderPresenter : BasePresenter
{
    /// <summary>
    /// Names the layer and also selects the part in _viewComponent, so both places must use this
    /// constant.
    /// </summary>
    const string SceneTitle = "SceneTitle";
    const string PlayerInfo = "PlayerInfo";

    /// <summary>Must be the last one in the list of a screen's templates.</summary>
    public static readonly ObjectTemplate Template = ObjectTemplate.Of<ShareHeaderPresenter>(DefineValue.SHARE_HEADER_TAG);

    readonly ShareHeaderView _view;
    readonly ViewComponent _viewComponent;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    public ShareHeaderPresenter()
    {
        var title = Ui.ComingLayer(SceneTitle, new ShareHeaderSceneTitlePresenter());
        var menu = new MenuButtonPresenter();
        menu.Place.Pin(1, 1).At(-32, -32);
        var player = Ui.ComingLayer(PlayerInfo, new ShareHeaderPlayerInfoPresenter(), menu);
        // Both parts use the same movement: down by 48 to come in, up by 48 to leave, without
        // scaling.
        _viewComponent = new ViewComponent(Coming(title), Coming(player));
        _view = new ShareHeaderView(title, player).With(_viewComponent);
        _view.Object.Tag = DefineValue.SHARE_HEADER_TAG;
        _view.Object.Add(this);
    }

    static ComponentChild Coming(SceneObject part) =>
        new(part)
        {
            Silent = true,
            InMove = ComponentChild.MoveTo.Down,
            InScale = ComponentChild.ScaleTo.None,
            OutMove = ComponentChild.MoveTo.Up,
            OutScale = ComponentChild.ScaleTo.None,
            MoveDelta = 48,
            Duration = .2f,
        };

    /// <summary>Finds the header of the current screen.</summary>
    public static ShareHeaderPresenter? Find() =>
        Stage.Current.Scenes.Active.Roots.SelectMany(static root => root.GetAllInChildren<ShareHeaderPresenter>()).LastOrDefault();

    protected override void OnCreated()
    {
        // Skip(1) drops the value replayed on subscription, which may stem from an earlier screen.
        // The model sends even unchanged values, so a request made afterwards still arrives.
        _sharedSceneModel.IsShowHeaderTitleObservable.Skip(1).Subscribe(OnChangedValueIsShowHeaderTitle).AddTo(this);
        _sharedSceneModel.IsShowHeaderProfileObservable.Skip(1).Subscribe(OnChangedValueIsShowHeaderProfile).AddTo(this);
    }

    protected override void OnEnabled() => _sharedSceneModel.SetHeaderInitialized(true);

    protected override void OnDisabled()
    {
        _sharedSceneModel.SetHeaderInitialized(false);
        // Reset here because the title's presenter only sets this flag to true. If it stayed set,
        // ShowHeader could send the next title before the new presenter listens.
        _sharedSceneModel.SetHeaderTitleInitialized(false);
    }

    void OnChangedValueIsShowHeaderTitle(bool isShow) => Show(SceneTitle, isShow);

    void OnChangedValueIsShowHeaderProfile(bool isShow) => Show(PlayerInfo, isShow);

    /// <summary>Doesn't animate a part that is already shown.</summary>
    void Show(string part, bool isShow)
    {
        // Repeated values do reach this point, since the model sends them on purpose. Hiding a
        // part that is already hidden is skipped too.
        if (_viewComponent.IsShown(part) != isShow)
            (isShow ? _viewComponent.ShowComponent(part) : _viewComponent.HideComponent(part)).Forget();
    }

    /// <summary>Adds content of the screen's own to the header.</summary>
    public void AddContent(SceneObject addObject, float offset_x, float offset_y) => _view.AddContent(addObject, offset_x, offset_y);

    /// <summary>
    /// Takes away one piece per call, the latest first, and does nothing when none is left.
    /// </summary>
    public void RemoveAdditionalContent() => _view.RemoveContent();
}
