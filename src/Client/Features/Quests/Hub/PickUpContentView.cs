using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View.QuestList;

/// <summary>Something that is on these days: its picture, its name, and how long it lasts.</summary>
public sealed class PickUpContentView : BaseView
{
    readonly SceneObject _imageParent = new("Image");
    readonly Label _name = Ui.Text(Type.Screen with { Size = 40 });
    readonly Badge _remainTime = Ui.Badge();
    readonly CustomButton _button;

    public PickUpContentView()
    {
        _imageParent.Place.Stretch();
        var window = Ui.Window(34, _imageParent, _name);
        window.Place.Stretch();
        (_name.Place.AnchorMin, _name.Place.AnchorMax) = (new(0, 0), new(1, 0));
        (_name.Place.OffsetMin, _name.Place.OffsetMax) = (new(28, 20), new(-28, 84));
        _remainTime.Place.Pin(0, 1).At(24, -20);
        BadgeParent.Place.Pin(1, 1).At(-10, -6).Sized(0, 0);
        _button = Ui.Touchable(window, CustomButton.SE_TYPE.DECIDE);
        this.Put(window, _remainTime, BadgeParent);
    }

    public SceneObject BadgeParent { get; } = new("Badge");
    public Observable<Unit> PickUpButtonObservable => _button.Clicked;

    public void Initialize(string assetName, string name, string remainTimeText)
    {
        (_name.Text, _remainTime.Text) = (name, remainTimeText);
        Load(assetName).Forget();
    }

    public void Mark(BadgePresenter badge) => BadgeParent.Put(badge);

    async Task Load(string assetName)
    {
        if (await LoadPrefabAsset(assetName) is not { } template || IsGone)
            return;
        var picture = vInstantiate(template, _imageParent);
        await Wait.NextFrame(Gone);
        // It covers the frame whatever its own shape is.
        var (own, frame) = (picture.Place.Size, _imageParent.Place.Size);
        if (own.X > 0 && own.Y > 0)
        {
            var scale = Math.Max(frame.X / own.X, frame.Y / own.Y);
            picture.Place.LocalScale = new(scale, scale, 1);
        }
    }
}
