/*
 * Builds the emblem dialog once, with the parts for both a player who can still rank up and one at
 * the top rank, and then only switches parts on and off. SetData fills in the points and chooses
 * between the two states. SetNullEmblem and CreateEmblemListContents are separate calls, which
 * SetData doesn't make, for a player without an emblem and for the row of next ranks.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The emblem and its progress on a card, with the next ranks in a row below.</summary>
public sealed class EmblemDetailDialogView : DialogView
{
    readonly Image _emblemIcon = new();
    readonly Label _noEmblemMessage = Ui.Text(Type.Caption with { Wrap = true }, "エンブレムは\nまだありません");
    readonly Label _currentPoint = Ui.Text(Type.Heading with { Size = 36 });
    readonly Label _leastPoint = Ui.Text(Type.Caption);
    readonly Gauge _progressSlider = Ui.Gauge(hue: Palette.Gold);
    readonly Label _countText = Ui.Text(Type.Number);
    /// <summary>
    /// Assigned in the constructor because it contains other fields, which a field initializer
    /// can't refer to.
    /// </summary>
    readonly HorizontalGroup _progressSliderObject;
    readonly Label _maxRankMessage = Ui.Text(Type.Heading with { Color = Palette.GoldDeep }, "最高ランクに到達しました！");
    readonly Label _maxRankMessageList = Ui.Text(Type.Caption, "すべてのエンブレムを手に入れました");
    readonly HorizontalGroup _emblemIconParent = Ui.Row().Gap(24);
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");

    public EmblemDetailDialogView()
    {
        _closeButton.SeTypeValue = CustomButton.SE_TYPE.CLOSE;
        _progressSliderObject = Ui.Row(Ui.Text(Type.Caption, "次のランクまで"), _progressSlider.Sized(380, 24), _countText).Gap(20);
        var words = Ui.Column(_currentPoint, _progressSliderObject, _maxRankMessage, _leastPoint).Gap(20).Aligned(LayoutAlign.MiddleLeft);
        Body(
            Ui.Dialog(
                "エンブレム",
                1280,
                Ui.Card()
                    .Holding(Ui.Row(_emblemIcon.Wide(220).High(220), _noEmblemMessage.Wide(220).High(220).Hidden(), words.Grow()).Gap(40)),
                Ui.Text(Type.Caption, "EXボスのクエストをはじめてクリアするたびに1ptもらえます"),
                _emblemIconParent,
                _maxRankMessageList,
                Ui.Buttons(_closeButton)
            )
        );
    }

    public Observable<Unit> OnCloseButtonObservable => _closeButton.Clicked;

    /// <param name="nextEmblemMaster">Null at the highest rank.</param>
    /// <param name="maxPoint">The points for all quests together.</param>
    public void SetData(EmblemDialogData data, EmblemMaster? nextEmblemMaster, int maxPoint)
    {
        var isMax = nextEmblemMaster is null;
        // An empty code loads no picture; the message in its place only appears through
        // SetNullEmblem.
        if (data.CurrentCode.Length > 0)
            SetImage(_emblemIcon, data.CurrentCode).Forget();
        _maxRankMessage.Object.Active = _maxRankMessageList.Object.Active = isMax;
        _progressSliderObject.Object.Active = _emblemIconParent.Object.Active = !isMax;
        _currentPoint.Text = $"現在のポイント {data.CurrentPoint}pt";
        // With 50 points in all and 30 earned this shows 20; a total below the current points
        // shows 0, not a negative number.
        _leastPoint.Text = $"獲得できるポイント あと{Math.Max(0, maxPoint - data.CurrentPoint)}pt";
        // Also binds target. At the highest rank the gauge keeps its old value, which isn't
        // visible since its row was hidden above.
        if (nextEmblemMaster is not { RequiredPoint: var target })
            return;
        // The cast prevents integer division: 30 of 40 points gives 0.75, not 0.
        _progressSlider.Value = (float)data.CurrentPoint / target;
        _countText.Text = $"{data.CurrentPoint} / {target}";
    }

    public void SetNullEmblem() => (_emblemIcon.Object.Active, _noEmblemMessage.Object.Active) = (false, true);

    /// <summary>
    /// Each call appends new items to the row and removes none. The list is filled before it is
    /// returned, so every presenter is created just once.
    /// </summary>
    public IReadOnlyList<EmblemListItemPresenter> CreateEmblemListContents(int itemCount) =>
        [
            .. Enumerable
                .Range(0, itemCount)
                .Select(_ => ObjectTemplate.Of<EmblemListItemPresenter>().Copy<EmblemListItemPresenter>(_emblemIconParent)),
        ];
}
