using Mirel.Engine;
using R3;
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View;

/// <summary>Stamina with its gauge, and gems; a tap on the stamina tells how long it takes to recover.</summary>
public sealed class ShareHeaderPlayerInfoView : BaseView
{
    readonly AmountChip _stamina = new(300, hasGauge: true);
    readonly AmountChip _gem = new(270);
    readonly Label _spRecoveryTimeBalloonText = Ui.Text(Type.Small, "", TextAlign.MiddleRight);
    readonly Label _spAllRecoveryTimeBalloonText = Ui.Text(Type.Small, "", TextAlign.MiddleRight);
    readonly Sticker _spRecoveryRemainTimeBalloon = new("stamina-balloon", DrawBalloon);
    int _maxStamina;

    public ShareHeaderPlayerInfoView()
    {
        Place.Stretch();
        // The menu button stands at the edge.
        _gem.Place.Pin(1, 1).At(-124, -36);
        _stamina.Place.Pin(1, 1).At(-124 - 270 - 28, -36);
        var balloon = _spRecoveryRemainTimeBalloon.Place;
        (balloon.AnchorMin, balloon.AnchorMax, balloon.Pivot) = (new(.5f, 0), new(.5f, 0), new(.5f, 1));
        balloon.At(0, -6).Sized(440, 124);
        _spRecoveryRemainTimeBalloon.Put(
            Ui.Text(Type.Small with { Color = Palette.Quiet }, "つぎの 1まで", TextAlign.MiddleLeft).Spot(28, 28, 190, 40),
            _spRecoveryTimeBalloonText.Spot(190, 28, 222, 40),
            Ui.Text(Type.Small with { Color = Palette.Quiet }, "ぜんぶまで", TextAlign.MiddleLeft).Spot(28, 72, 190, 40),
            _spAllRecoveryTimeBalloonText.Spot(160, 72, 252, 40)
        );
        _stamina.Put(_spRecoveryRemainTimeBalloon.Named("Balloon").Hidden());
        this.Put(_stamina.Named("Stamina"), _gem.Named("Gem"));
    }

    public Observable<Unit> SPAddButtonObservable => _stamina.Plus.Clicked;
    public Observable<Unit> GemAddButtonObservable => _gem.Plus.Clicked;
    public Observable<Unit> SPBallonButtonObservable => _stamina.Button.Clicked;
    public Observable<Unit> BreakDownButtonObservable => _gem.Button.Clicked;

    public bool IsBalloonActive => _spRecoveryRemainTimeBalloon.Object.ActiveSelf;

    public void Initialize(int stamina, int maxStamina, int gem, string staminaAssetName, string gemAssetName)
    {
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
        _stamina.Gauge.Value = _maxStamina > 0 ? Math.Min(1, (float)stamina / _maxStamina) : 0;
        _stamina.Gauge.Hue = stamina >= _maxStamina ? Palette.Gold : Palette.Mint;
    }

    public void SetGem(int gem) => _gem.Amount.Text = $"{gem:N0}";

    public void SetSPRecoveryRemainTimeBalloonActive(bool isActive)
    {
        _spRecoveryRemainTimeBalloon.Object.Active = isActive;
        var place = _spRecoveryRemainTimeBalloon.Place;
        if (isActive)
            Tweens.To(() => .8f, v => place.LocalScale = new(v, v, 1), 1, .15f).Ease(Ease.OutBack).Unscaled().With(this);
    }

    public void SetSPRecoveryRemainTimeText(string recoverTimeText, string allRecoverTimeText) =>
        (_spRecoveryTimeBalloonText.Text, _spAllRecoveryTimeBalloonText.Text) = (recoverTimeText, allRecoverTimeText);

    static void DrawBalloon(SKCanvas c, SKRect r)
    {
        const float tip = 18;
        var bubble = new SKRect(r.Left, r.Top + tip, r.Right, r.Bottom);
        var tail = Shape.Make(b =>
            b.AddPoly([new(r.MidX - 16, bubble.Top + 4), new(r.MidX, r.Top), new(r.MidX + 16, bubble.Top + 4)], true)
        );
        c.Sticker(Shape.Round(bubble, 26).Plus(tail), Ink.Fill(Palette.Paper), 5, 4);
    }
}
