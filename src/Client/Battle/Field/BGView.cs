using System.Numerics;

namespace Tarvo.View.Battle;

public sealed class BGView : BaseView
{
    /// <summary>Where the floor begins, as a fraction of the height from the top.</summary>
    public const float Horizon = .33f;

    readonly SceneObject _ground = new("Ground");
    readonly AudioSource _audioSource = new() { Loop = true, Group = AudioMixer.Main.Bgm };

    public BGView()
    {
        Place.Stretch();
        _ground.Place.Stretch();
        // The view starts at the sky. "Start" ends at once, so that the fighters enter while the view comes down to the field.
        var sky = new Frame<Vector2>(0, new(0, -70), Ease.OutQuad);
        Animator = new Animator(
            AnimatorGraph.Of(
                new AnimatorState("Still", new Clip("Still", 0).Scale("Ground", (0, 1))),
                new AnimatorState("Start", new Clip("Start", 0).Scale("Ground", (0, 1.18f)).Position("Ground", sky), "Descent"),
                new AnimatorState(
                    "Descent",
                    new Clip("Descent", .8f)
                        .Scale("Ground", (0, 1.18f), (.8f, 1))
                        .Position("Ground", sky, new Frame<Vector2>(.8f, default)),
                    "Still"
                )
            )
        );
        this.With(Animator).With(_audioSource).Put(_ground);
    }

    public Animator Animator { get; }

    public async Task LoadBG(string bgPath)
    {
        if (await LoadPrefabAsset(bgPath, Gone) is { } template)
            vInstantiate(template, _ground);
    }

    /// <summary>Plays music that ends with this view. A quest's music continues during the result, so it uses the shared player.</summary>
    public async Task LoadBGM(string bgmPath)
    {
        _audioSource.Clip = await LoadAudioAsset(bgmPath);
        if (!IsGone)
            _audioSource.Play();
    }
}
