/*
 * Lays out one row of the winners' list, 1030 wide and 140 high, at fixed positions. The icon,
 * rank and title are presenters of their own, exposed for the row's presenter to fill, while the
 * plain texts and the emblem are set through methods.
 */
using Tarvo.Presenter;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>A player and the power of their party.</summary>
public sealed class QuestClearPartyListChildView : BaseView
{
    /// <summary>
    /// Player names are free text, so markup is off and any tags in a name appear as written.
    /// </summary>
    readonly Label _playerNameText = Ui.Text(Type.Heading with { Markup = false }, "", TextAlign.MiddleLeft);
    readonly Label _powerText = Ui.Text(Type.Number, "", TextAlign.MiddleRight);
    readonly Image _emblemIcon = new() { TakesHits = false };
    readonly CustomButton _detailButton = Ui.Secondary("見る");

    public QuestClearPartyListChildView()
    {
        var icon = PlayerIcon.Object;
        // The shared player icon is shrunk to 80 percent for this row, then pinned to the middle
        // of the left edge.
        icon.Place.LocalScale = new(.8f, .8f, 1);
        icon.Place.Pin(0, .5f).At(16, 0);
        var card = Ui.Card(
            _playerNameText.Spot(160, 16, 370, 48),
            CollectorRankIcon.Spot(546, 22, 96, 96),
            TitleItem.Object.Get<TitleItemView>()!.Spot(160, 70, 300, 52),
            _emblemIcon.Spot(480, 70, 52, 52),
            Ui.Text(Type.Note, "戦力", TextAlign.MiddleRight).Spot(646, 24, 144, 36),
            _powerText.Spot(646, 62, 144, 50),
            _detailButton.Spot(806, 28, 200, 84)
        );
        // The icon keeps its own pin and scale, so it is added apart from the parts with fixed
        // spots.
        card.Put(icon).Place.Stretch();
        // The detail button ends at 806 + 200 = 1006, which leaves 24 at the right edge; its
        // height of 84 leaves 28 above and below.
        this.Put(card).Sized(1030, 140);
    }

    public PlayerIconPresenter PlayerIcon { get; } = new();
    public CollectorRankIconPresenter CollectorRankIcon { get; } = new();
    public TitleItemPresenter TitleItem { get; } = new();
    public Observable<Unit> DetailButtonObservable => _detailButton.Clicked;

    public void SetPlayerName(string name) => _playerNameText.Text = name;

    public void SetPower(int power) => _powerText.Text = $"{power}";

    /// <summary>
    /// Separate from SetIcon, because a player without an emblem needs the picture hidden and
    /// nothing loaded.
    /// </summary>
    public void SetIconActive(bool isActive) => _emblemIcon.Object.Active = isActive;

    public void SetIcon(string assetName) => SetImage(_emblemIcon, assetName).Forget();
}
