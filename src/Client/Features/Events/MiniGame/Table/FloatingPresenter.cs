using System.Numerics;

namespace Tarvo.Presenter.MiniGame;

/// <summary>The base of effects that pop up over a seal, rise and disappear.</summary>
public abstract class FloatingPresenter : BasePresenter
{
    /// <param name="from">Where it appears, relative to the centre of the seal.</param>
    protected void Float(string state, Vector2 from)
    {
        var clip = new Clip(state, .7f)
            .Position("", new(0, from, Ease.OutCubic), new(.7f, from + new Vector2(0, 70)))
            .Scale("", (0, .6f), (.1f, 1.15f), (.2f, 1))
            .Alpha("", (.45f, 1), (.68f, 0));
        var animator = new Animator(AnimatorGraph.Of(new(state, clip, "Gone"), new("Gone"))) { Unscaled = true };
        animator.StateExited.Subscribe(_ => Object.Destroy()).AddTo(this);
        clip.Sample(this.With(new CanvasGroup { BlocksHits = false }).With(animator), 0);
    }
}
