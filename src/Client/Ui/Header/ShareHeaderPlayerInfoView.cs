/*
 * Lays out two chips at the right of the header, stamina with a gauge and gems without, and
 * exposes their clicks as observables. Initialize must run before SetStamina is used alone,
 * because it stores the maximum that the text, gauge and colour depend on.
 */
using Tarvo.Art;

namespace Tarvo.View;

/// <summary>Shows the stamina with its gauge, and the gems. A tap on the stamina shows how long it takes to recover.</summary>
public sealed class ShareHeaderPlayerInfoView : BaseView
{
    readonly AmountChip _stamina = new(300, hasGauge: true);
    readonly AmountChip _gem = new(270);
    int _maxStamina;

    public ShareHeaderPlayerInfoView()
    {
        Place.Stretch();
        // The menu button is at the edge.
        _gem.Place.Pin(1, 1).At(-124, -36);
        // Counted from the right edge: 124 up to the gem chip, its width of 270 and a gap of 28,
        // so this chip ends at -422.
        _stamina.Place.Pin(1, 1).At(-124 - 270 - 28, -36);
        _stamina.Put(Balloon);
        this.Put(_stamina.Named("Stamina"), _gem.Named("Gem"));
    }

    public Observable<Unit> SPAddButtonObservable => _stamina.Plus.Clicked;
    public Observable<Unit> GemAddButtonObservable => _gem.Plus.Clicked;
    public Observable<Unit> SPBallonButtonObservable => _stamina.Button.Clicked;
    public Observable<Unit> BreakDownButtonObservable => _gem.Button.Clicked;

    public StaminaBalloon Balloon { get; } = new();

    public void Initialize(int stamina, int maxStamina, int gem, string staminaAssetName, string gemAssetName)
    {
        // Has to be set before SetStamina reads it.
        _maxStamina = maxStamina;
        SetStamina(stamina);
        Load(_stamina.Icon, staminaAssetName);
        SetGem(gem);
        Load(_gem.Icon, gemAssetName);
    }

    void Load(Image icon, string assetName)
    {
        icon.Object.Active = assetName.Length > 0;
        if (assetName.Length > 0)
            SetImage(icon, assetName).Forget();
    }

    public void SetStamina(int stamina)
    {
        _stamina.Amount.Text = $"{stamina} / {_maxStamina}";
        // Stamina may exceed the maximum: 150 of 100 keeps its text "150 / 100", but the gauge
        // stops at 1. The cast avoids integer division, which would turn 50 / 100 into 0. A
        // maximum of zero or less leaves the gauge empty.
        _stamina.Gauge.Value = _maxStamina > 0 ? Math.Min(1, (float)stamina / _maxStamina) : 0;
        _stamina.Gauge.Hue = stamina >= _maxStamina ? Palette.Gold : Palette.Mint;
    }

    public void SetGem(int gem) => _gem.Amount.Text = $"{gem:N0}";
}
