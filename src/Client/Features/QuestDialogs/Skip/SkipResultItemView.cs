/*
 * Draws one result row: a number and experience on the left, two currency amounts beside them, and
 * the reward icons in a strip that scrolls sideways. The same layout serves quests, journeys,
 * exchanges and all-out battles, which fill different parts of it and leave the others empty or
 * disabled. Two clips drive the row, one for its entrance and one that puts it straight into its
 * final state.
 */
using SkiaSharp;
using Tarvo.Presenter.Shared;

namespace Tarvo.View.Shared;

/// <summary>The results of one run.</summary>
public class SkipResultItemView : BaseView
{
    public const float Width = 1350;
    public const float Height = 196;

    const float IconScale = .82f;
    const string InSkipResult = "InSkipResult";
    const string SkipResultDefault = "SkipResultDefault";

    /// <summary>
    /// The entrance fades in within 0.12 s and grows from 0.8 to 1.03, then settles at 1 after 0.25
    /// s. The other clip has no length and sets the same end values, so switching to it midway
    /// finishes the entrance.
    /// </summary>
    readonly ClipPlayer _animation = new(
        new Clip(InSkipResult, .25f).Alpha("Row", (0, 0), (.12f, 1)).Scale("Row", (0, .8f), (.18f, 1.03f), (.25f, 1)),
        new Clip(SkipResultDefault, 0).Alpha("Row", (0, 1)).Scale("Row", (0, 1))
    )
    {
        Unscaled = true,
    };

    protected readonly Card _card;
    protected readonly Label _numText = Ui.Text(Type.Heading, "", TextAlign.MiddleLeft);
    protected readonly Label _playerExpText = Ui.Text(Type.Small, "", TextAlign.MiddleLeft);
    readonly Label _moneyText = Ui.Text(Type.Small, "", TextAlign.MiddleLeft);
    readonly Label _prismText = Ui.Text(Type.Small, "", TextAlign.MiddleLeft);
    readonly Label _scoreText = Ui.Text(Type.GreatNumber);
    readonly HorizontalGroup _icons = Ui.Row().Fit();

    public SkipResultItemView()
    {
        (_icons.Spacing, _icons.Align) = (0, LayoutAlign.MiddleLeft);
        // The score shares its place with the icon strip, both starting at 400, so a row is meant
        // to show one or the other.
        _card = Ui.Card(
            _numText.Spot(28, 46, 170, 52),
            _playerExpText.Spot(28, 106, 180, 40),
            Money.Spot(214, 52, 40, 40),
            _moneyText.Spot(260, 52, 136, 40),
            Prism.Spot(214, 106, 40, 40),
            _prismText.Spot(260, 106, 136, 40),
            _scoreText.Spot(400, 52, 560, 90),
            Ui.ScrollOver(_icons, horizontal: true).Spot(400, 0, Width - 420, Height - 12)
        );
        // The clips find the card by this name, and their fade needs the CanvasGroup. Renaming it
        // here means renaming it in both clips.
        _card.With(new CanvasGroup()).Named("Row").Place.Stretch();
        this.With(_animation).Put(_card).Sized(Width, Height);
    }

    /// <summary>
    /// Both currency images stay disabled until SetCurrencies, so rows that don't call it show no
    /// empty images.
    /// </summary>
    public Image Money { get; } = new Image { TakesHits = false, Enabled = false };
    public Image Prism { get; } = new Image { TakesHits = false, Enabled = false };

    public void SetContent(string label, int playerExp) => (_numText.Text, _playerExpText.Text) = (label, $"EXP +{playerExp}");

    /// <summary>Only for the runs of a quest, which add up the currencies.</summary>
    public void SetCurrencies(int money, int prism)
    {
        (_moneyText.Text, _prismText.Text) = ($"+{money}", $"+{prism}");
        Money.Enabled = Prism.Enabled = true;
    }

    /// <summary>
    /// Turns false as soon as ShowAtRest switches the clip, which is what ends the wait in
    /// PlayInAnimation.
    /// </summary>
    public bool IsComingIn => _animation is { IsPlaying: true, Current.Name: InSkipResult };

    public void PlayIn() => _animation.Play(InSkipResult);

    /// <summary>Shows the final state of the row, even if it is still appearing.</summary>
    public void ShowAtRest() => _animation.Play(SkipResultDefault);

    public void SetExchange()
    {
        (_numText.Text, _playerExpText.Text) = ("交換", "余った天啓経験値");
        // Widens the label from 180 to 360 for the longer text. It then covers the place of the
        // prism image, which stays disabled in this kind of row.
        _playerExpText.Spot(28, 106, 360, 40);
    }

    /// <summary>Shows only a score.</summary>
    public void SetScore(int num, long score)
    {
        (_numText.Text, _scoreText.Text) = ($"{num}回目", $"{score:N0}");
        // There is no experience line below, so the number moves to the middle of the row: 72 + 52
        // / 2 = 98, half of 196.
        _numText.Spot(28, 72, 170, 52);
    }

    /// <summary>Highlights the amounts that a campaign or a great success has raised.</summary>
    public void Raise(SKColor color, bool exp, bool money, bool prism)
    {
        // Colours are set but not put back, so this expects a freshly created row.
        foreach (var (label, isRaised) in new[] { (_playerExpText, exp), (_moneyText, money), (_prismText, prism) })
            if (isRaised)
                label.Color = color;
    }

    public RewardItemBlinkPresenter CreateItemIcon()
    {
        // The layout measures the holder, not the scaled icon inside it, so the holder gets the
        // icon's size times 0.82.
        var room = new SceneObject("Reward");
        room.Place.Sized(RewardItemBlinkView.Width * IconScale, RewardItemBlinkView.Height * IconScale);
        _icons.Put(room);
        return ObjectTemplate.Of<RewardItemBlinkPresenter>().Copy<RewardItemBlinkPresenter>(room).Shown(1, IconScale);
    }

    public void SetActiveView(bool isActive) => Object.Active = isActive;
}
