/*
 * Follows the selected gacha by setting the points, the end time and the visibility of the
 * buttons, and opens the matching dialog or page on a click. The selection also decides the shop
 * link, which is kept with its greyed-out state in two fields until the transition button is
 * clicked. A change of the ceiling refreshes the points alone.
 */
using Mirel.MVRP;
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;
using Tarvo.View.Gacha;

namespace Tarvo.Presenter.Gacha;

/// <summary>Shows when a gacha ends and the player's points, with buttons for its rates, its featured units and the exchange.</summary>
public sealed class GachaDetailsPresenter : BasePresenter
{
    static readonly ObjectTemplate _gachaExchangeDialogPrefab = ObjectTemplate.Of<PointExchangeDialogPresenter>();
    static readonly ObjectTemplate _pickUpDetailDialogPrefab = ObjectTemplate.Of<PickUpDetailsDialogPresenter>();

    [Inject]
    readonly GachaSceneModel _sceneModel;

    [Inject]
    readonly WebUrlModel _webUrlModel;

    [Inject]
    readonly ContentTipsDialogModel _contentTipsDialogModel;

    readonly GachaDetailsView _view = new();
    readonly TransitionPresenter _transitionPresenter = new();
    GachaTransitionMaster? _transitionMaster;
    /// <summary>
    /// Whether the sale was already over when the gacha was selected. It doesn't change as time
    /// passes, so the click handler compares the end time again.
    /// </summary>
    bool _isTransitionButtonGrayOut;

    public GachaDetailsPresenter() => _view.Put(_transitionPresenter).Object.Add(this);

    protected override void OnEnabled()
    {
        _view.ExchangeButtonObservable.Subscribe(_ => OnClickExchange()).WhileEnabled(this);
        _view.GachaDetailButtonObservable.Subscribe(_ => OnClickGachaDetail()).WhileEnabled(this);
        _view.CharaDetailButtonObservable.Subscribe(_ => OnClickCharaDetail()).WhileEnabled(this);
        _view.TipsButtonObservable.Subscribe(_ => OnClickTipsButton()).WhileEnabled(this);
        _view.TransitionButtonObservable.Subscribe(_ => OnClickTransitionButton().Forget()).WhileEnabled(this);
        _sceneModel.OnChangeCurrentGachaMaster.Subscribe(OnChangeCurrentGachaMaster).WhileEnabled(this);
        _sceneModel.OnChangeCurrentGachaCeiling.Subscribe(_ => ShowPoint()).WhileEnabled(this);
    }

    void ShowPoint() => _view.SetPoint(_sceneModel.GetCurrentGachaCeiling()?.Point ?? 0);

    void OnChangeCurrentGachaMaster(GachaMaster? gacha)
    {
        ShowPoint();
        // A null gacha clears the end time and hides the buttons handled in these lines.
        _view.SetDay(gacha?.EndAt);
        _view.VisibleGachaDetailButton(gacha?.DetailButton == true);
        _view.VisibleExchangeMenu(gacha is not null && _sceneModel.GachaCeilingMaster is not null);
        _view.VisibleUnitDetailsButton(gacha is not null && _sceneModel.PickUpGachaItemMasters.Count > 0);
        if (gacha is null)
            return;
        // Not awaited, so the rest of the panel is set up while the picture loads.
        _view.VisibleGachaTipsButon(gacha.TipsCount > 0, gacha.TipsButtonAssetName).Forget();
        // Of the links that have begun, the one that ends last wins. Between ends on the 10th and
        // the 20th it is the 20th, even if that has passed, so that a finished sale can still be
        // shown greyed out. If none has begun, the link is null.
        var link = _sceneModel
            .GetCurrentGachaTransitionMaster()
            ?.Where(static row => row.BeginningAt <= ServerTime.Now)
            .MaxBy(static row => row.EndAt);
        if (link is not null)
            (_transitionMaster, _isTransitionButtonGrayOut) = (link, link.EndAt < ServerTime.Now);
        // The flag may still come from an earlier gacha when there is no link, hence the null test
        // beside it.
        _view.VisibleTransitionButton(link, link is not null && _isTransitionButtonGrayOut);
    }

    // --- what the buttons open

    void OnClickExchange()
    {
        // The exchange needs both masters, so without a ceiling a click does nothing.
        if (_sceneModel is { CurrentGachaMaster: { } gacha, GachaCeilingMaster: { } ceiling })
            ShowDialog(new GachaExchangeDialogData { GachaMaster = gacha, GachaCeilingMaster = ceiling }, _gachaExchangeDialogPrefab);
    }

    void OnClickCharaDetail() =>
        ShowDialog(new PickUpDetailsDialogData { GachaItemRewardMasters = _sceneModel.GachaItemRewardMasters }, _pickUpDetailDialogPrefab);

    void OnClickGachaDetail()
    {
        // The code is escaped so that it stays a single query value: "a&b" is sent as "a%26b". The
        // two callbacks let the page open the caution page and the gacha log.
        if (_sceneModel.CurrentGachaMaster is { } gacha)
            ShowDialog(
                new WebViewDialogData
                {
                    Title = "ガチャ詳細",
                    Url = "/pages/gachas/detail?gacha_code=" + Uri.EscapeDataString(gacha.Code),
                    CallbackActions = new Dictionary<string, Action>
                    {
                        ["notification"] = () => ShowWebPage("注意事項", _webUrlModel.GetGachaCautionUrl()),
                        ["gacha_log"] = () => ShowDialog(new DialogData(), SharedDialogs.GachaLog),
                    },
                },
                SharedDialogs.WebPage
            );
    }

    void OnClickTipsButton()
    {
        if (_sceneModel.CurrentGachaMaster is not { } gacha)
            return;
        // The dialog reads the page count from this model when it initializes, so the data has to
        // be set before it is opened.
        _contentTipsDialogModel.SetData(gacha.Code, gacha.TipsCount);
        ShowModelDialog(_contentTipsDialogModel);
    }

    async Task OnClickTransitionButton()
    {
        if (_transitionMaster is not { } link)
            return;
        // The order of the cases matters. A sale that was over at selection gives a toast. One
        // that ended since then, such as an end at 12:00 with a selection at 11:50 and a tap at
        // 12:05, gives a message that leads to a reload of the scene. Otherwise the transition
        // runs, and only Failed is reported.
        if (_isTransitionButtonGrayOut)
            Utility.ShowToast("販売は終了しています", Object.Id);
        else if (link.EndAt < ServerTime.Now)
            await ShowSimpleMessage("確認", "現在は入手できません", () => LoadScene(SceneCodes.Gacha, addHistory: false));
        else if (await _transitionPresenter.OnTransition(link.TransitionType, link.TransitionCode) == TransitionResult.Failed)
            await ShowSimpleMessage("確認", "エラーが発生しました。");
    }
}
