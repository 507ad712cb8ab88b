/*
 * Builds the gacha screen from named layers and runs its opening. Before the transition, it loads
 * the gachas, initializes the scene model and loads the films, and only then shows the layers.
 * After the transition, it compares the ceilings from before the load with the present ones and
 * shows a dialog if expired points became items. The fields _prevCeilings and _hasList carry what
 * the second step needs from the first.
 */
using Mirel.MVRP;
using Mirel.MVRP.Interface;
using Mirel.MVRP.View;
using Tarvo.Model;
using Tarvo.Presenter.Shared;

namespace Tarvo.Presenter.Gacha;

/// <summary>The gacha screen. Loads the available gachas before it is shown, and reports what expired points were converted to.</summary>
public sealed class SceneInitialize : BasePresenter, IViewComponentPrevShowTransition, IViewComponentAfterShowTransition
{
    static readonly ObjectTemplate _remainPointRewardDialogPrefab = ObjectTemplate.Of<ExchangeRewardDialogPresenter>();

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly GachaSceneModel _sceneModel;

    [Inject]
    readonly GachaModel _gachaModel;

    readonly GachaIntroductionPresenter _gachaIntroductionPresenter = new();
    readonly ViewComponent _viewComponent;
    readonly EmptyNote _nothingNote = Ui.Empty("いま引けるガチャはありません。", onPaper: false);
    IReadOnlyList<GachaCeilingDTO> _prevCeilings = [];

    /// <summary>Whether the list was loaded on this visit. Otherwise, the model still has the rewards of an earlier one.</summary>
    bool _hasList;

    public SceneInitialize()
    {
        // Kept in a variable because its GemPart goes on a layer of its own.
        var buttons = new GachaButtonsPresenter();
        SceneObject[] parts =
        [
            Ui.ComingLayer("Introduction", _gachaIntroductionPresenter),
            Ui.ComingLayer("IntroductionArrow", new GachaIntroductionArrowPresenter()),
            Ui.ComingLayer("GachaTab", new GachaTypeTabPresenter(), new GachaTabPresenter()),
            Ui.ComingLayer("Details", new GachaDetailsPresenter()),
            Ui.ComingLayer("Buttons", buttons),
            Ui.ComingLayer("Gem", buttons.GemPart),
        ];
        _viewComponent = new ViewComponent([.. parts.Select(Coming)]);
        Ui.Layer("Gacha", parts).Put(_nothingNote.Hidden()).Add(_viewComponent);
        _viewComponent.Object.Add(this);
    }

    /// <summary>
    /// The buttons and details come in from below, and the other parts move sideways, each over 48
    /// units in .2 seconds. The names must match those given to the layers above.
    /// </summary>
    static ComponentChild Coming(SceneObject part) =>
        new(part)
        {
            Silent = true,
            InScale = ComponentChild.ScaleTo.None,
            InMove = part.Name is "Buttons" or "Details" ? ComponentChild.MoveTo.Up : ComponentChild.MoveTo.Right,
            MoveDelta = 48,
            Duration = .2f,
        };

    public Task PrevShowTransition() => Initialize();

    public async Task AfterShowTransition()
    {
        // The dialog isn't awaited, so it doesn't hold up the end of the transition.
        ExchangePoint().Forget();
        await Wait.NextFrame(Gone);
    }

    async Task Initialize()
    {
        _tutorialManager.ShowUnderDialogTapGuard();
        // This must be read before Get, since HasRunOut compares these points with those the model
        // has afterwards.
        _prevCeilings = _gachaModel.GachaCeilings;
        _sharedSceneModel.ShowHeader(false);
        // A failed load doesn't stop the screen from opening. It only keeps ExchangePoint from
        // showing rewards.
        _hasList = (await _gachaModel.Get(false, true)).IsSuccess;
        _sceneModel.Initialize();
        await ShowParts();
    }

    /// <summary>Shows all parts of the screen, once the available gachas are known.</summary>
    internal async Task ShowParts()
    {
        // This relies on the scene model being initialized, as the note stands in for a missing
        // selection.
        _nothingNote.Object.Active = _sceneModel.CurrentGachaMaster is null;
        // The loading display ends before the parts are shown, so they don't come in behind it.
        using (ScreenHolds.Current.Loading(Gone))
            await _gachaIntroductionPresenter.LoadMovies();
        foreach (var part in _viewComponent.ComponentChildren)
            _viewComponent.ShowComponent(part.Child.Name).Forget();
    }

    async Task ExchangePoint()
    {
        if (!_hasList || _gachaModel.RewardItems.Count == 0)
            return;
        // If two ceilings had 30 and 20 points and now have 0 and 5, only the first has run out,
        // and the total is 30. Each reward item is listed with this same total.
        var points = _prevCeilings.Where(HasRunOut).Sum(static ceiling => ceiling.Point);
        await ShowDialogAsync(
            new ExchangeRewardDialogData
            {
                PointRewardItems =
                [
                    .. _gachaModel.RewardItems.Select(item => new ExchangeRewardDialogData.CeilingPointRewardData
                    {
                        Item = item,
                        Point = points,
                    }),
                ],
                Title = "交換Ptの変換",
                SubTitle = "使用期限の切れた交換Ptを以下のアイテムに変換しました",
            },
            _remainPointRewardDialogPrefab
        );
    }

    /// <summary>
    /// A ceiling that the model no longer finds doesn't match the pattern, so its points aren't
    /// counted.
    /// </summary>
    bool HasRunOut(GachaCeilingDTO old) => old.Point > 0 && _gachaModel.GetGachaCeiling(old.GachaCeilingCode) is { Point: < 1 };
}
