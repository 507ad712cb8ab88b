using System.Numerics;
using Mirel.Engine;

namespace Tarvo.View.Battle;

public sealed class BGView : BaseView
{
    readonly SceneObject _ground = new("Ground");

    public BGView()
    {
        Place.Stretch();
        _ground.Place.Stretch();
        // The camera looks at the sky first and comes down to the field.
        Animator = new Animator(
            AnimatorGraph.Of(
                new AnimatorState("Still", new Clip("Still", 0).Scale("Ground", (0, 1))),
                new AnimatorState(
                    "Start",
                    new Clip("Start", .8f)
                        .Scale("Ground", (0, 1.18f), (.8f, 1))
                        .Position("Ground", new Frame<Vector2>(0, new(0, -70), Ease.OutQuad), new Frame<Vector2>(.8f, default)),
                    "Still"
                )
            )
        );
        this.With(Animator).Put(_ground);
    }

    public Animator Animator { get; }

    public async Task LoadBG(string bgPath)
    {
        if (await LoadPrefabAsset(bgPath, Gone) is { } template)
            vInstantiate(template, _ground);
    }
}
