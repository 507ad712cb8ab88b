using Tarvo.Art;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;

namespace Tarvo.View.Shared;

/// <summary>A small stage for a figure's motion, without any buttons.</summary>
public sealed class SkipAnimationDialogView : DialogView
{
    readonly SceneObject _scenery = Ui.Layer("Scenery");

    public SkipAnimationDialogView()
    {
        // Only the end of the motion closes it.
        RefusesBackKey = true;
        Main.Place.At(0, -150);
        Body(Ui.Window(36, _scenery, Main).Sized(960, 540));
    }

    public SkipAnimationMainPresenter Main { get; } = new();

    public void SetLand(Land land) => _scenery.Put(Ui.Backdrop(land, 4, .8f, .66f, .9f));

    public void PlaySE(bool isAreaLiberation) => this.PlaySound(isAreaLiberation ? "unlock" : "swing").Forget();
}
