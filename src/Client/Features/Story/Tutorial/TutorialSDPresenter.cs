/*
 * Connects one figure's model to its view: commands go from the model to the view, and the view's
 * end signal clears the model's IsMotionPlaying.
 */
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Plays the motions that a talk requests for a figure.</summary>
public sealed class TutorialSDPresenter(TutorialSDModel model, TutorialSDView view) : Component
{
    protected override void OnCreated()
    {
        model.SDObjectCommand.Subscribe(OnChangeSD).AddTo(this);
        model
            .SDMotionCommand.Subscribe(motion =>
            {
                // Play first, then set the flag: replacing a different motion sends the end
                // signal, which would otherwise clear the flag for the new one.
                view.PlayMotion(motion.Name, motion.Loop, motion.EndAction);
                model.UpdateIsMotionPlaying(true);
            })
            .AddTo(this);
        view.IsPrevMotionEndCommand.Subscribe(_ => model.UpdateIsMotionPlaying(false)).AddTo(this);
    }

    void OnChangeSD(SceneObject? figure)
    {
        if (figure is null)
            view.RemoveChipController();
        else
            view.AddChipController(figure);
    }
}
