/*
 * Lays out the exchange points, the end time and the buttons for rates, featured units, tips and
 * the shop, and gives the presenter a setter for each part. The tips and shop buttons start hidden
 * and share a column. The setters work at once, except that the tips button has to load its
 * picture; the name of that asset is remembered so that it can be released when another replaces
 * it.
 */
using System.Globalization;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Gacha;

public sealed class GachaDetailsView : BaseView
{
    /// <summary>
    /// The quoted separators are taken literally. 5 March 2031, 9:05 becomes "〜2031/03/05 09:05".
    /// </summary>
    const string DayFormat = "〜yyyy'/'MM'/'dd HH':'mm";

    readonly CustomButton _exchangeButton = Ui.Secondary("ポイント交換", size: 32);
    readonly SceneObject _exchangeMenu = new("ExchangeMenu");
    readonly Label _pointDetail = Ui.Text(Type.OnPicture with { Size = 40 }, "0", TextAlign.MiddleRight);
    readonly CustomButton _gachaDetailButton = Ui.Quiet("提供割合", size: 28);
    readonly CustomButton _charaDetailButton = Ui.Quiet("ピックアップ", size: 28);
    readonly Image _tipsImage = new();
    readonly CustomButton _tipsButton;
    readonly CustomButton _transitionButton = Ui.Gold("ショップ", Sign.Bag, 26);
    readonly Badge _transitionRemainDayBadge = Ui.Badge();
    readonly Label _dayText = Ui.Text(Type.OnPicture with { Size = 28 }, "", TextAlign.MiddleLeft);
    /// <summary>
    /// The asset that the tips picture holds now, or empty before the first has loaded.
    /// </summary>
    string _tipsButtonAssetName = "";

    public GachaDetailsView()
    {
        Place.Stretch();
        // Created here because a field initializer can't refer to another instance field.
        _tipsButton = Ui.Touchable(_tipsImage);
        _exchangeMenu.Place.Stretch();
        _exchangeMenu.Put(
            Ui.Text(Type.OnPicture, "交換ポイント", TextAlign.MiddleLeft).OnScreen(44, 840, 180, 64, LayoutAlign.LowerLeft),
            _pointDetail.OnScreen(220, 840, 190, 64, LayoutAlign.LowerLeft)
        );
        this.Put(
            _exchangeMenu,
            _exchangeButton.OnScreen(40, 928, 380, 92, LayoutAlign.LowerLeft),
            _dayText.OnScreen(458, 338, 480, 48, LayoutAlign.MiddleCenter),
            _gachaDetailButton.OnScreen(454, 692, 230, 64, LayoutAlign.MiddleCenter),
            _charaDetailButton.OnScreen(708, 692, 230, 64, LayoutAlign.MiddleCenter),
            Ui.Column(
                    _tipsButton.Hidden().Named("Tips").Sized(240, 94),
                    _transitionButton.Hidden().Badged(_transitionRemainDayBadge).Sized(240, 92)
                )
                .Aligned(LayoutAlign.UpperCenter)
                .OnScreen(1620, 184, 240, 210, LayoutAlign.MiddleCenter)
        );
    }

    public Observable<Unit> ExchangeButtonObservable => _exchangeButton.Clicked;
    public Observable<Unit> GachaDetailButtonObservable => _gachaDetailButton.Clicked;
    public Observable<Unit> CharaDetailButtonObservable => _charaDetailButton.Clicked;
    public Observable<Unit> TipsButtonObservable => _tipsButton.Clicked;
    public Observable<Unit> TransitionButtonObservable => _transitionButton.Clicked;

    public void SetPoint(int point) => _pointDetail.Text = $"{point:N0} Pt";

    /// <summary>Null for a gacha that never ends.</summary>
    public void SetDay(DateTime? day)
    {
        _dayText.Object.Active = day is not null;
        _dayText.Text = day?.ToString(DayFormat, CultureInfo.InvariantCulture) ?? "";
    }

    /// <summary>
    /// The exchange button lies beside the menu object, not inside it, so both have to be switched.
    /// </summary>
    public void VisibleExchangeMenu(bool visible) => _exchangeButton.Object.Active = _exchangeMenu.Active = visible;

    public void VisibleGachaDetailButton(bool visible) => _gachaDetailButton.Object.Active = visible;

    public void VisibleUnitDetailsButton(bool visible) => _charaDetailButton.Object.Active = visible;

    public async Task VisibleGachaTipsButon(bool visible, string assetName)
    {
        // The button appears at once and its picture follows. Hiding it keeps the loaded asset for
        // the next time.
        _tipsButton.Object.Active = visible;
        if (!visible)
            return;
        await SetImage(_tipsImage, assetName);
        // The view may have been destroyed during the wait. If the name is unchanged, the asset is
        // still in use and must not be released.
        if (IsGone || _tipsButtonAssetName == assetName)
            return;
        // The old asset is given up only after the new picture has taken its place, so the image
        // never shows one that was released. The first time there is nothing to release.
        if (_tipsButtonAssetName.Length > 0)
            ReleaseAsset(_tipsButtonAssetName);
        _tipsButtonAssetName = assetName;
    }

    /// <param name="isEnd">Whether the sale is over. The button then says so when it is tapped.</param>
    public void VisibleTransitionButton(GachaTransitionMaster? transitionMaster, bool isEnd)
    {
        _transitionButton.Object.Active = transitionMaster is not null;
        if (transitionMaster is null)
            return;
        // Only these two types have a caption. Any other is logged, and the button keeps the text
        // it had.
        if (transitionMaster.TransitionType is TransitionEnum.TYPE.Payment or TransitionEnum.TYPE.Shop)
            _transitionButton.Say(transitionMaster.TransitionType == TransitionEnum.TYPE.Payment ? "ジェムを買う" : "ショップ");
        else
            Log.Error($"GachaTransitionMasterのTypeが対応していません: {transitionMaster.TransitionType}");
        _transitionButton.Disable = isEnd;
        // DateTime.MaxValue stands for a sale without an end, which has no remaining days to show.
        // A finished sale has no badge either.
        _transitionRemainDayBadge.Object.Active = !isEnd && transitionMaster.EndAt != DateTime.MaxValue;
        // ActiveSelf is the badge's own switch, set just above, so the days are worked out only
        // when they are wanted.
        if (_transitionRemainDayBadge.Object.ActiveSelf)
            _transitionRemainDayBadge.Text = RemainTime.MakeRemainDays(transitionMaster.EndAt - ServerTime.Now);
    }
}
