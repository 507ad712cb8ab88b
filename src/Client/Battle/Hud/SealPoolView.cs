using SkiaSharp;
using Tarvo.Art;
using Tarvo.Presenter.Battle;

namespace Tarvo.View.Battle;

public sealed class SealPoolView : BaseView
{
    const float Width = 836;
    const float Height = 140;
    const float NoteWidth = 178;
    const int MostSeals = 8;
    const double TurnMsec = 1800;

    readonly SealInfosView _sealInfosView;
    readonly Label _note = Ui.Text(Type.OnPicture with { Size = 22 }, "シールは順番に、\nひとりでに働くよ", TextAlign.MiddleRight);

    FieldBalloon? _balloon;

    public SealPoolView(SealInfosView sealInfosView)
    {
        _sealInfosView = sealInfosView;
        var panel = Ui.Panel("シールの力")
            .Holding(sealInfosView, new Padding(36, 36, 56, 32))
            .With(new FitToContent { Width = false })
            .With(BattleLayers.Of(BattleLayers.Details));
        panel.Place.Pin(1, 0).At(0, Height + 50).Sized(780, 0);
        Object.Add(new Image { Color = SKColors.Transparent });
        Object.Add(new PointerTrigger());
        // Above the seals, it would cover the buffs of an enemy.
        _note.Place.Pin(0, .5f).At(-NoteWidth - 10, 0).Sized(NoteWidth, 64);
        this.Sized(Width, Height).Put(_note.Hidden(), panel.Hidden());
    }

    public void Initialize() => SetDisposable();

    /// <summary>Tells how seals work until the first one acts. There is room for that only between the faces and the seals.</summary>
    public void ShowNote() => _note.Object.Active = true;

    /// <summary>Returns null if there is no room for the seal.</summary>
    public SealPresenter? CreateBattleSeal(int index, int count)
    {
        if (index >= MostSeals)
            return null;
        var last = Math.Min(count, MostSeals) - 1;
        var step = Math.Min(166, Width / (last + 1));
        var size = Math.Min(136, step - 12);
        var seal = new ObjectTemplate("Seal", () => new SealPresenter(size)).Copy<SealPresenter>(Object);
        seal.Place.Pin(1, .5f).At(-(last - index) * step, 0);
        // Make the view only as wide as the hand, so that it gets the pointer only over the seals.
        Place.OffsetMin = Place.OffsetMin with { X = Place.OffsetMax.X - last * step - size };
        return seal;
    }

    /// <summary>Lets the acting seal jump, with its ability's name in a balloon over it.</summary>
    public async Task ShowTurn(SealPresenter seal, string abilityName)
    {
        _note.Object.Active = false;
        _ = seal.Fall();
        // The balloons of neighbours would cover each other.
        _balloon?.Object.Destroy();
        var balloon = _balloon = new FieldBalloon(22, Palette.Gold.Light(.45f), makesWay: false) { Text = abilityName };
        (balloon.Place.AnchorMin, balloon.Place.AnchorMax) = (new(.5f, 1), new(.5f, 1));
        seal.Put(balloon.Placed(static p => p.At(0, -8)));
        await Wait.Delay(TurnMsec, token: Gone);
        if (balloon != _balloon)
            return;
        balloon.Object.Destroy();
        _balloon = null;
    }

    protected override void OnPointerDown(PointerEvent e) => _sealInfosView.SetActiveParent(_sealInfosView.Object.Children.Count > 0);

    protected override void OnPointerUp(PointerEvent e) => _sealInfosView.SetActiveParent(false);
}
