using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.Shared;
using Tarvo.View;
using static Tarvo.Data.Enum.Shared.ContentButtonEnum;
using BadgeType = Tarvo.Presenter.BadgePresenter.BadgeType;

namespace Tarvo.Presenter;

/// <summary>Opens a feature and closes the menu. If the feature has several screens, opens a group of buttons first.</summary>
public sealed class MenuSubButtonPresenter : BasePresenter
{
    static readonly Dictionary<MAIN_BUTTON_KIND, SceneCodes> _buttonKindDic = new()
    {
        [MAIN_BUTTON_KIND.Seal] = SceneCodes.SealList,
        [MAIN_BUTTON_KIND.SealPictorialBook] = SceneCodes.SealPictorialBook,
        [MAIN_BUTTON_KIND.Gacha] = SceneCodes.Gacha,
        [MAIN_BUTTON_KIND.Journey] = SceneCodes.Journey,
    };

    static readonly Dictionary<MAIN_BUTTON_KIND, BadgeType> _badgeTypes = new()
    {
        [MAIN_BUTTON_KIND.Unit] = BadgeType.Home_Unit,
        [MAIN_BUTTON_KIND.Gacha] = BadgeType.Home_Gacha,
        [MAIN_BUTTON_KIND.Journey] = BadgeType.Home_Journey,
    };

    static readonly (CHILD_BUTTON_KIND Kind, SceneCodes Screen, BadgeType Badge)[] _unitChildren =
    [
        (CHILD_BUTTON_KIND.UnitList, SceneCodes.UnitList, BadgeType.Unit_List),
        (CHILD_BUTTON_KIND.PerkGrant, SceneCodes.PerkGrant, BadgeType.Perk_Grant_All),
    ];

    [Inject]
    readonly MenuDialogModel _menuDialogModel;

    [Inject]
    readonly Model.UnitList.SceneModel _unitListSceneModel;

    [Inject]
    readonly GachaModel _gachaModel;

    readonly MenuSubButtonView _view;
    readonly MAIN_BUTTON_KIND _kind;
    readonly bool _isHome;
    readonly MenuSubButtonChildPresenter[] _children = [];

    /// <param name="groupLayer">The parent of its group, if it has one.</param>
    public MenuSubButtonPresenter(MAIN_BUTTON_KIND kind, bool isHome, SceneObject groupLayer)
    {
        (_kind, _isHome, _view) = (kind, isHome, new(kind));
        _view.Object.Add(this);
        if (_badgeTypes.TryGetValue(kind, out var badge))
            _view.Marked(new BadgePresenter(badge));
        if (!HAVE_CHILD_BUTTON_KIND.Contains(kind))
        {
            _view.ButtonObservable.Subscribe(_ => OnClickButton());
            return;
        }
        _children = [.. _unitChildren.Select(child => CreateChildButton(child.Kind, child.Screen, child.Badge))];
        _view.CreateChildButtons(_children, groupLayer, opensUpward: isHome);
        _view.ButtonObservable.Subscribe(_ => OnClickParentButton());
    }

    /// <summary>Whether its group is open.</summary>
    public bool IsChildActive { get; private set; }

    /// <summary>Sends the button itself, after the click was handled.</summary>
    public Observable<MenuSubButtonPresenter> ButtonObservable => _view.ButtonObservable.Select(_ => this);

    MenuSubButtonChildPresenter CreateChildButton(CHILD_BUTTON_KIND kind, SceneCodes screen, BadgeType badge)
    {
        var child = new MenuSubButtonChildPresenter(kind, screen);
        child.SetBadge(badge);
        child.ButtonObservable.Subscribe(_ => OnClickChildButton(child.ButtonData.Screen));
        return child;
    }

    /// <summary>Locks the button to the current screen.</summary>
    public void Initialize(string activeSceneCode)
    {
        _view.Initialize(!_buttonKindDic.TryGetValue(_kind, out var screen) || screen.ToString() != activeSceneCode, _isHome);
        foreach (var child in _children)
            child.Initialize(child.ButtonData.Screen.ToString() != activeSceneCode, _isHome);
    }

    public void OnClickParentButton() => IsChildActive = _view.ChildButtonAnimation();

    /// <param name="isQuiet">For the back key, which has a sound of its own.</param>
    public void OnClickClose(bool isQuiet = false)
    {
        if (IsChildActive)
            IsChildActive = _view.ChildButtonAnimation(isQuiet);
    }

    /// <summary>Opens the gacha with the ten free draws that the button's badge promises. The tutorial has a gacha of its own.</summary>
    void OnClickButton() =>
        Go(_buttonKindDic[_kind], _kind == MAIN_BUTTON_KIND.Gacha && _tutorialManager.IsFinishTutorial ? _gachaModel.FreeTenGachaCode : "");

    /// <summary>Perks change the units too, so the list of units is built again in either case.</summary>
    void OnClickChildButton(SceneCodes screen)
    {
        _unitListSceneModel.ResetInitializedFlag();
        Go(screen);
    }

    void Go(SceneCodes screen, string code = "")
    {
        EnterScene(screen, code);
        _menuDialogModel.OnClose();
    }
}
