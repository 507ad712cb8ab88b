using System.Numerics;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.DirectionBattle;

/// <summary>Shows an effect once, with its sound. It plays to its end, whatever the timeline does meanwhile.</summary>
public sealed record InstantiateBehaviour(string AssetName) : TimelineBehaviour
{
    public Vector3 Offset { get; init; }

    /// <summary>The default is for effects drawn in units of a hundred points.</summary>
    public Vector3 Scale { get; init; } = new(100, 100, 1);
    public string SeName { get; init; } = "";

    /// <summary>Null for the group of all sound effects.</summary>
    public AudioMixerGroup? AudioMixerGroup { get; init; }

    /// <summary>The effect's parent; null to put it directly into the scene.</summary>
    public SceneObject? Target { get; init; }

    public override void OnEntered()
    {
        if (Director is { Object.Scene: { } scene } director)
            Show(scene, director.Object.Gone).Forget();
    }

    async Task Show(Scene scene, CancellationToken directorGone)
    {
        // The view owns what it loads, so the template is released with it.
        var view = new AbilityAnimationView().Named(AssetName);
        view.Initialize(AudioMixerGroup);
        if (Target is null)
            scene.Place(view);
        else
            Target.Put(view);
        (view.Place.LocalPosition, view.Place.LocalScale) = (Offset, Scale);
        try
        {
            await view.CreateAbilityAnimation(AssetName, SeName).WaitAsync(directorGone);
        }
        finally
        {
            if (!view.IsGone)
                view.Object.Destroy();
        }
    }
}
