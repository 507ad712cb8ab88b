using Mirel.Engine;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Presenter.Battle;
using Tarvo.Shared;

namespace Tarvo.View.Battle;

public sealed class SealPoolView : BaseView
{
    const float Width = 836;
    const float Height = 140;
    const int MostSeals = 8;
    const float InfoHeight = 96;
    const double TurnMsec = 1800;

    readonly Panel _infos = Ui.Panel("シールの力");
    readonly VerticalGroup _infoRows = new() { Spacing = 10, Align = LayoutAlign.UpperLeft };

    readonly Label _note = Ui.Text(Type.OnPicture with { Size = 22 }, "シールは じゅんばんに ひとりでに はたらくよ", TextAlign.MiddleRight);
    readonly List<SealPresenter> _hand = [];

    public SealPoolView()
    {
        Place.Sized(Width, Height);
        _infoRows.Place.Stretch(36, 30, 36, 54);
        _infos.Place.Pin(1, 0).At(0, Height + 50).Sized(780, 200);
        _infos.With(new Canvas { OverridesSorting = true, SortingOrder = Layers.Screen + 2 });
        Object.Add(new Image { Color = SKColors.Transparent });
        Object.Add(new PointerTrigger());
        _note.Place.Pin(1, 0).At(0, Height + 2).Sized(Width, 32);
        this.Put(_note.Hidden(), _infos.Put(_infoRows).Hidden());
    }

    public void Initialize() => SetDisposable();

    /// <summary>Nothing when the hand is larger than the place for it.</summary>
    public SealPresenter? CreateBattleSeal(int index, int count)
    {
        if (index >= MostSeals)
            return null;
        var step = Math.Min(166, Width / Math.Min(count, MostSeals));
        var seal = new ObjectTemplate("Seal", () => new SealPresenter(Math.Min(136, step - 12))).Copy<SealPresenter>(Object);
        seal.Place.Pin(1, .5f).At(-(Math.Min(count, MostSeals) - 1 - index) * step, 0);
        _hand.Add(seal);
        _note.Object.Active = true;
        return seal;
    }

    /// <summary>A balloon over the seal whose turn it is says what it does.</summary>
    public async Task ShowTurn(int sealID, string abilityName)
    {
        if (_hand.Find(seal => seal.BattleSeal?.Id == sealID) is not { } seal)
            return;
        _note.Object.Active = false;
        var balloon = BattleArt.Spaced(Ui.Balloon(abilityName, 22));
        balloon.Color = Palette.Gold.Light(.55f);
        (balloon.Place.AnchorMin, balloon.Place.AnchorMax) = (new(.5f, 1), new(.5f, 1));
        seal.Put(balloon.Placed(static p => p.At(0, -12)));
        await Wait.Delay(TurnMsec, token: Gone);
        balloon.Object.Destroy();
    }

    public SealPresenter CreateSealInfo(string description)
    {
        var text = Ui.Text(Type.Body with { Size = 24 }, description, TextAlign.MiddleLeft).Sized(590, InfoHeight);
        var seal = new ObjectTemplate("Info", () =>
        {
            var picture = new SealPresenter(InfoHeight);
            Ui.Row(picture, text).Sized(710, InfoHeight);
            return picture.Object.Parent!;
        }).Copy<SealPresenter>(_infoRows);
        _infos.Place.Size = new(780, 90 + _infoRows.Object.Children.Count * (InfoHeight + 10));
        return seal;
    }

    protected override void OnPointerDown(PointerEvent e) => _infos.Object.Active = _infoRows.Object.Children.Count > 0;

    protected override void OnPointerUp(PointerEvent e) => _infos.Object.Active = false;
}
