using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;
using KIND = Tarvo.Data.Enum.Scene.QuestListBalloonKindEnum.KIND;

namespace Tarvo.View.QuestList;

/// <summary>Something that is on these days: its picture, its name, and how long it lasts.</summary>
public sealed class PickUpContentView : BaseView
{
    readonly CoveringPicture _picture = new();
    readonly Label _name = Ui.Text(Type.Screen with { Size = 40 });
    readonly Badge _remainTime = Ui.Badge();
    readonly SceneObject _rotateParent;
    readonly CustomButton _button;

    public PickUpContentView(KIND balloon)
    {
        var window = Ui.Window(34, _picture, Foot(), _name);
        window.Place.Stretch();
        (_name.Place.AnchorMin, _name.Place.AnchorMax) = (new(0, 0), new(1, 0));
        (_name.Place.OffsetMin, _name.Place.OffsetMax) = (new(28, 20), new(-28, 84));
        _remainTime.Place.Pin(0, 0).At(28, 92);
        _button = Ui.Touchable(window, CustomButton.SE_TYPE.DECIDE);
        Balloon = new QuestListBalloonPresenter(balloon).Placed(static p => p.Pin(0, 1).At(-8, 44));
        _rotateParent = Ui.Layer("Tilt", window, _remainTime, Balloon);
        this.Put(_rotateParent).Marked(Badge);
    }

    /// <summary>Darkens the picture under the name.</summary>
    static Sticker Foot()
    {
        var foot = new Sticker(
            "pick-up-foot",
            static (c, r) => c.DrawRect(r, Ink.Down(r, Palette.Night.Fade(0), Palette.Night.Fade(.75f))),
            0
        );
        (foot.Place.AnchorMin, foot.Place.AnchorMax) = (new(0, 0), new(1, 0));
        (foot.Place.OffsetMin, foot.Place.OffsetMax) = (new(0, 0), new(0, 150));
        return foot;
    }

    public BadgePresenter Badge { get; } = new();
    public QuestListBalloonPresenter Balloon { get; }
    public Observable<Unit> PickUpButtonObservable => _button.Clicked;

    public void Initialize(string assetName, string name, string remainTimeText)
    {
        (_name.Text, _remainTime.Text) = (name, remainTimeText);
        _picture.Show(assetName).Forget();
    }

    public void ChangeButtonSE(AudioClip audioClip) => _button.SetNextSe(audioClip);

    /// <summary>The fewer, the larger; those at the sides lean outwards like stickers put on by hand.</summary>
    public void SetPosition(int index, int count)
    {
        this.Wide(
                count switch
                {
                    1 => 1040,
                    2 => 820,
                    _ => 572,
                }
            )
            .FillAcross();
        _rotateParent.Place.LocalRotation = new(0, 0, 1.2f * Math.Sign(count - 1 - 2 * index));
    }
}
