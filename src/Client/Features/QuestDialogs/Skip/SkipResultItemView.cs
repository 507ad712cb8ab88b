using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Presenter;

namespace Tarvo.View.Shared;

/// <summary>What one run has brought.</summary>
public sealed class SkipResultItemView : BaseView
{
    readonly Label _numText = Ui.Text(Type.Heading);
    readonly Label _playerExpText = Ui.Text(Type.Small, "", TextAlign.MiddleLeft);
    readonly Label _moneyText = Ui.Text(Type.Small, "", TextAlign.MiddleLeft);
    readonly Label _prismText = Ui.Text(Type.Small, "", TextAlign.MiddleLeft);
    readonly Label _scoreText = Ui.Text(Type.Great);
    readonly HorizontalGroup _icons = Ui.Row().Fit();

    public SkipResultItemView()
    {
        _icons.Spacing = 12;
        _icons.Padding = new Padding(8, 8, 12, 12);
        var card = Ui.Card(
            _numText.Spot(24, 24, 150, 52),
            _playerExpText.Spot(24, 84, 190, 40),
            Money.Spot(200, 20, 40, 40),
            _moneyText.Spot(246, 20, 150, 40),
            Prism.Spot(200, 64, 40, 40),
            _prismText.Spot(246, 64, 150, 40),
            _scoreText.Spot(400, 30, 560, 90),
            Ui.ScrollOver(_icons, horizontal: true).Spot(400, 4, 590, 144)
        );
        card.Place.Stretch();
        this.Put(card).Sized(1010, 152);
    }

    public Image Money { get; } = new Image { TakesHits = false, Enabled = false };
    public Image Prism { get; } = new Image { TakesHits = false, Enabled = false };

    public void SetContent(string label, int playerExp, int money, int prism)
    {
        _numText.Text = label;
        _playerExpText.Text = $"EXP +{playerExp}";
        (_moneyText.Text, _prismText.Text) = (money > 0 ? $"+{money}" : "", prism > 0 ? $"+{prism}" : "");
        (Money.Enabled, Prism.Enabled) = (money > 0, prism > 0);
    }

    /// <summary>The unit takes the place of the label, which becomes a number at its corner.</summary>
    public void SetUnitIcon(string iconName)
    {
        var icon = new Image { TakesHits = false };
        this.Put(icon.Spot(52, 14, 124, 124));
        _numText.Spot(10, 50, 40, 52);
        _playerExpText.Spot(200, 104, 190, 40);
        SetImage(icon, iconName).Forget();
    }

    public void SetScore(int num, long score) => (_numText.Text, _scoreText.Text) = ($"{num}回目", $"{score:N0}");

    /// <summary>Something that a campaign or a great success has raised.</summary>
    public void Raise(bool exp, bool money, bool prism, SkiaSharp.SKColor color)
    {
        foreach (var (label, isRaised) in new[] { (_playerExpText, exp), (_moneyText, money), (_prismText, prism) })
            if (isRaised)
                label.Color = color;
    }

    public RewardIconPresenter CreateItemIcon() => ObjectTemplate.Of<RewardIconPresenter>().Copy<RewardIconPresenter>(_icons.Object);

    public void SetActiveView(bool isActive) => Object.Active = isActive;
}
