/*
 * Lays out the bond dialog once in its constructor and then shows whatever its owner pushes in.
 * Initialize starts the picture, UpdateImpressionLevel switches between the normal and the maximum
 * layout, and UpdateCurrencyView and CreateItemIcon fill the row of costs. Taps leave as
 * observables; the send button's Disable flag decides which of its two streams reports a tap.
 * LevelList is handed out so that the owner can set up and fill the rewards itself.
 */
using Tarvo.Art;
using Tarvo.Data.Container;
using Tarvo.Model;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The level of the bond and the cost of the next one; beside them, the rewards of all levels.</summary>
public sealed class UnitImpressionLevelUpDialogView : DialogView
{
    const float LeftWidth = 720;

    static readonly ObjectTemplate _itemIconPrefab = ObjectTemplate.Of<MaterialSlotView>();

    [Inject]
    readonly UnitShareAssets _unitShareAssets;

    readonly Image _unitImage = new() { TakesHits = false };
    readonly Card _foundationImage = Ui.Card();
    readonly Image _beforeBondImage = new() { TakesHits = false };
    readonly Image _afterBondImage = new() { TakesHits = false };
    readonly Label _beforeImpressionLevelText = Ui.Text(Type.Question with { Wrap = false });
    readonly Label _afterImpressionLevelText = Ui.Text(Type.Question with { Wrap = false, Color = Palette.CoralDeep });
    readonly CustomButton _impressionDetailButton = Ui.Secondary("セリフ・クエスト");
    readonly CustomButton _sendButton = Ui.Primary("贈る", Sign.Hearts);
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly HorizontalGroup _requiredItemRoot = Ui.Row().Gap(12);
    readonly MoneyRowView _currency = new();
    /// <summary>
    /// Hidden together at the maximum level, when there is no next level to show, pay for or send
    /// gifts towards.
    /// </summary>
    readonly SceneObject[] _disableObjects;
    readonly SceneObject _limitLevelObject;

    public UnitImpressionLevelUpDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _unitImage.Place.Stretch();
        var next = Ui.Row(Ui.Glyph(Sign.Next, 36, Palette.Quiet), _afterBondImage.Wide(88).High(88), _afterImpressionLevelText);
        var levels = Ui.Row(_beforeBondImage.Wide(88).High(88), _beforeImpressionLevelText, next);
        var costs = Ui.Row(_requiredItemRoot.Grow(), _currency.Wide(248)).Gap(24);
        var costsCard = Ui.Card()
            .Holding(
                Ui.Column(Ui.Text(Type.Caption, "必要な素材", TextAlign.MiddleLeft).FillAcross(), costs.FillAcross()).Gap(8),
                new Padding(24, 28, 12, 8)
            );
        _limitLevelObject = new Card { Tint = Palette.Gold.Light(.55f) }
            .Holding(Ui.Column(Ui.Letters("MAX", 72, 5, Palette.Gold), Ui.Text(Type.Heading, "絆レベルは最大です")).Gap(20))
            .Grow();
        _disableObjects = [next, costsCard, _sendButton];
        // The costs card and the maximum card both grow. UpdateImpressionLevel leaves one of them
        // active, and that one takes the height left under the level card.
        var left = Ui.Column(
                Ui.Window(26, Ui.Backdrop(Land.Meadow), _unitImage).High(LeftWidth / 3).FillAcross(),
                _foundationImage.Holding(levels, new Padding(20, 20, 12, 12)),
                costsCard.Grow(),
                _limitLevelObject
            )
            .Gap(24);
        var body = Ui.Row(left.Wide(LeftWidth).High(612), LevelList).Gap(40);
        Body(Ui.Dialog("絆", 1616, body, Ui.Buttons(_closeButton, _impressionDetailButton, _sendButton)));
    }

    public ContentListViewPresenter LevelList { get; } = new(UnitBondStatusCellView.Width, 632);

    /// <summary>
    /// Disable is read when the tap arrives, so a subscription made once keeps following later
    /// calls of SetSendButtonInteractable.
    /// </summary>
    public Observable<Unit> SendButtonObservable => _sendButton.Clicked.Where(_ => !_sendButton.Disable);
    public Observable<Unit> SendButtonWhenNotInteractableObservable => _sendButton.Clicked.Where(_ => _sendButton.Disable);
    public Observable<Unit> ImpressionDetailButtonObservable => _impressionDetailButton.Clicked;
    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;

    /// <summary>
    /// The load is started but not awaited, so levels and costs can be on screen before the picture
    /// is.
    /// </summary>
    public void Initialize(UnitMaster unitMaster) => SetImage(_unitImage, unitMaster.SpecialCutinName).Forget();

    /// <summary>
    /// For level 4 below the maximum, the card is coral and reads Lv4, then Lv5 after the arrow.
    /// With isMax set it turns gold and the maximum card replaces the costs.
    /// </summary>
    public void UpdateImpressionLevel(int currentLevel, bool isMax)
    {
        _foundationImage.Tint = (isMax ? Palette.Gold : Palette.Coral).Light(.7f);
        (_beforeBondImage.Sprite, _beforeImpressionLevelText.Text) = (_unitShareAssets.GetBondIconImage(currentLevel), $"Lv{currentLevel}");
        foreach (var part in _disableObjects)
            part.Active = !isMax;
        _limitLevelObject.Active = isMax;
        // At the maximum the next level's icon is not asked for, as there is no such level. The
        // old icon and text stay set, but their row is hidden.
        if (!isMax)
            (_afterBondImage.Sprite, _afterImpressionLevelText.Text) = (
                _unitShareAssets.GetBondIconImage(currentLevel + 1),
                $"Lv{currentLevel + 1}"
            );
    }

    /// <param name="currency">Null for a level that costs no currency.</param>
    public void UpdateCurrencyView(Cost? currency) => _currency.SetRequiredMoney(currency);

    /// <summary>
    /// Adds one more slot to the row of costs with each call and returns it unfilled. The caller
    /// keeps the slot to fill it, and to reuse it when the cost changes.
    /// </summary>
    public MaterialSlotView CreateItemIcon() => _itemIconPrefab.Copy<MaterialSlotView>(_requiredItemRoot);

    /// <summary>
    /// A disabled button still reports taps, through SendButtonWhenNotInteractableObservable, so
    /// the owner can answer them.
    /// </summary>
    public void SetSendButtonInteractable(bool isOn) => _sendButton.Disable = !isOn;

    /// <summary>Lets the dialog come in again after it was hidden.</summary>
    public void InitShowAnimation() => InitAnimation();
}
