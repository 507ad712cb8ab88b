/*
 * Lays out a card with the player's name, rank and experience, and beside it the chips for stamina
 * and gems. It keeps no game data: the presenter calls Initialize once the data is there, and
 * later the single setters, which Initialize uses too. Clicks leave as observables, and the
 * presenter decides what they open.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Presenter;

namespace Tarvo.View.Home;

/// <summary>The player's profile, stamina and gems, along the upper edge of the home screen.</summary>
public sealed class PlayerInfoView : BaseView
{
    const int MostGems = 99_999_999;

    static readonly SKColor _staminaColor = SKColors.White;
    static readonly SKColor _overStaminaColor = Palette.Gold;

    /// <summary>
    /// Markup is off, so that tags in a player's name are shown as text and can't restyle the card.
    /// </summary>
    readonly Label _playerNameText = Ui.Text(Type.Heading with { Markup = false }, "", TextAlign.MiddleLeft);
    readonly Label _playerRankText = Ui.Text(Type.Small with { Color = Palette.Quiet }, "", TextAlign.MiddleRight);
    readonly Label _expText = Ui.Text(Type.Note, "", TextAlign.MiddleRight);
    readonly Gauge _expGauge = Ui.Gauge();
    readonly AmountChip _stamina = new(300, hasGauge: true);
    readonly AmountChip _gem = new(270);

    public PlayerInfoView(SceneObject profileIcon, TotalPowerPresenter totalPower, SceneObject collectorRank)
    {
        Place.Stretch();
        var card = new Sticker("home-player", static (c, r) => c.Sticker(Shape.Round(r, 32), Ink.Fill(Palette.Paper)));
        profileIcon.Place.Pin(0, .5f).At(14, 0);
        collectorRank.Place.Pin(1, 1).At(-28, -8);
        card.Put(
            profileIcon,
            _playerNameText.Spot(140, 10, 240, 44),
            _playerRankText.Spot(384, 10, 148, 44),
            _expGauge.Spot(142, 60, 390, 14),
            Ui.Text(Type.Note, "総戦力", TextAlign.MiddleLeft).Spot(142, 84, 72, 36),
            totalPower.Spot(218, 84, 170, 36),
            _expText.Spot(392, 84, 140, 36),
            Ui.Rule(3).Spot(552, 18, 3, 96),
            collectorRank
        );
        _gem.Plus.Marked(new BadgePresenter(BadgePresenter.BadgeType.Home_PaymentShop));
        // SetStamina colours the number with a tag, which would be shown as text without this.
        _stamina.Amount.Markup = true;
        _stamina.Put(Balloon);
        this.Put(
            card.OnScreen(32, 28, 708, 132).Object,
            _stamina.OnScreen(1008, 36, 300, 60, LayoutAlign.UpperRight).Object,
            _gem.OnScreen(1340, 36, 270, 60, LayoutAlign.UpperRight).Object
        );
    }

    public Observable<Unit> StaminaAddObservable => _stamina.Plus.Clicked;
    public Observable<Unit> StaminaBalloonObservable => _stamina.Button.Clicked;
    public Observable<Unit> GemAddObservable => _gem.Plus.Clicked;
    public Observable<Unit> GemBreakDownObservable => _gem.Button.Clicked;

    public StaminaBalloon Balloon { get; } = new();

    public void Initialize(PlayerDTO player, GemDTO gem, int maxStamina, int nextExp, bool isMaxLevel)
    {
        _playerNameText.Text = player.Name;
        SetStamina(player.Stamina, maxStamina);
        SetExp(player.Level, player.Exp, nextExp, isMaxLevel);
        SetGem(gem);
    }

    public Task SetIcons(string staminaAssetName, string gemAssetName) =>
        Task.WhenAll(SetImage(_stamina.Icon, staminaAssetName), SetImage(_gem.Icon, gemAssetName));

    public void SetName(string name) => _playerNameText.Text = name;

    /// <summary>
    /// With 60 of 120 the number is white and the gauge is half full and mint. With 130 of 120 both
    /// turn gold, and the gauge stops at 1 while the text still says 130 / 120.
    /// </summary>
    public void SetStamina(int stamina, int maxStamina)
    {
        var isFull = stamina >= maxStamina;
        var color = isFull ? _overStaminaColor : _staminaColor;
        _stamina.Amount.Text = $"<color=#{color.Red:X2}{color.Green:X2}{color.Blue:X2}>{stamina}</color> / {maxStamina}";
        // Without the check, 0 of 0 would give NaN, which Math.Min passes on.
        _stamina.Gauge.Value = maxStamina > 0 ? Math.Min(1, (float)stamina / maxStamina) : 0;
        _stamina.Gauge.Hue = isFull ? Palette.Gold : Palette.Mint;
    }

    /// <summary>
    /// With exp 30 and nextExp 120, the text shows 90 left and the gauge stands at .25. At the
    /// highest level nextExp has no effect: the text shows MAX+30 and the gauge is full.
    /// </summary>
    public void SetExp(int level, int exp, int nextExp, bool isMax)
    {
        var left = nextExp - exp;
        _playerRankText.Text = $"ランク {level}";
        _expText.Text = isMax ? $"MAX+{exp}" : $"あと{Math.Max(0, left)}";
        // If nextExp is 0, left is below 1 for any exp from 0 up, so the division isn't reached.
        _expGauge.Value = isMax || left < 1 ? 1 : (float)exp / nextExp;
    }

    /// <summary>
    /// A total of 100,000,000 is shown as 99,999,999; only the text is capped, not the player's
    /// gems.
    /// </summary>
    public void SetGem(GemDTO gem) => _gem.Amount.Text = $"{Math.Min(gem.TotalGem, MostGems):N0}";
}
