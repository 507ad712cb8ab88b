/*
 * Lays a tag over a portrait that it is given, and shows or hides the two together.
 */
namespace Tarvo.View.AllOutBattle;

/// <summary>A small portrait, tagged as the next one.</summary>
public sealed class NextFaceUnitView : BaseView
{
    readonly SceneObject _body;

    public NextFaceUnitView(SceneObject portrait)
    {
        var tag = Ui.Text(Type.Tag with { Size = 20 }, "次").Placed(static p => p.Pin(.5f, 1).At(0, 20).Sized(80, 28));
        portrait.Place.Stretch();
        this.Put(_body = Ui.Layer("Next", portrait, tag));
    }

    /// <summary>
    /// Hides the body, not the view's own object, which also carries the presenter.
    /// </summary>
    public void SetActive(bool isActive) => _body.Active = isActive;
}
