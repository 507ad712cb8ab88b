using Mirel.Engine;
using SkiaSharp;
using Tarvo.Presenter.Shared;

namespace Tarvo.View.Shared;

/// <summary>What one run has brought.</summary>
public sealed class SkipResultItemView : BaseView
{
    public const float Width = 1350;
    public const float Height = 196;

    const float IconScale = .86f;

    readonly Label _numText = Ui.Text(Type.Heading, "", TextAlign.MiddleLeft);
    readonly Label _playerExpText = Ui.Text(Type.Small, "", TextAlign.MiddleLeft);
    readonly Label _moneyText = Ui.Text(Type.Small, "", TextAlign.MiddleLeft);
    readonly Label _prismText = Ui.Text(Type.Small, "", TextAlign.MiddleLeft);
    readonly Label _scoreText = Ui.Text(Type.Great);
    readonly HorizontalGroup _icons = Ui.Row().Fit();

    public SkipResultItemView()
    {
        (_icons.Spacing, _icons.Align) = (0, LayoutAlign.MiddleLeft);
        var card = Ui.Card(
            _numText.Spot(28, 46, 170, 52),
            _playerExpText.Spot(28, 106, 180, 40),
            Money.Spot(214, 52, 40, 40),
            _moneyText.Spot(260, 52, 136, 40),
            Prism.Spot(214, 106, 40, 40),
            _prismText.Spot(260, 106, 136, 40),
            _scoreText.Spot(400, 52, 560, 90),
            Ui.ScrollOver(_icons, horizontal: true).Spot(400, 4, Width - 420, Height - 8)
        );
        card.Place.Stretch();
        this.Put(card).Sized(Width, Height);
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
        this.Put(icon.Spot(64, 36, 124, 124));
        _numText.Spot(24, 72, 40, 52);
        _playerExpText.Spot(208, 78, 190, 40);
        SetImage(icon, iconName).Forget();
    }

    public void SetExchange()
    {
        (_numText.Text, _playerExpText.Text) = ("こうかん", "あまった 天啓ポイント");
        _playerExpText.Spot(28, 106, 360, 40);
    }

    public void SetScore(int num, long score) => (_numText.Text, _scoreText.Text) = ($"{num}回目", $"{score:N0}");

    /// <summary>Something that a campaign or a great success has raised.</summary>
    public void Raise(SKColor color, bool exp, bool money, bool prism)
    {
        foreach (var (label, isRaised) in new[] { (_playerExpText, exp), (_moneyText, money), (_prismText, prism) })
            if (isRaised)
                label.Color = color;
    }

    public RewardItemBlinkPresenter CreateItemIcon()
    {
        var room = new SceneObject("Reward");
        room.Place.Sized(RewardItemBlinkView.Width * IconScale, RewardItemBlinkView.Height * IconScale);
        _icons.Put(room);
        return ObjectTemplate.Of<RewardItemBlinkPresenter>().Copy<RewardItemBlinkPresenter>(room).Shown(1, IconScale);
    }

    public void SetActiveView(bool isActive) => Object.Active = isActive;
}
