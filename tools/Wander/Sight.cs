/*
 * Reads the running game's scene tree to tell where the player is and which controls a tap would
 * reach. Queries go through All, which walks the loaded scenes afresh each time, so results hold
 * only until the game moves on. Choices keeps the usable controls whose middle is not covered, and
 * ChoiceOf names them.
 */
using System.Numerics;
using Mirel.Engine;
using Mirel.Interface;

namespace Tarvo.Wander;

/// <summary>The player's view of the screen: where they are, and what they could tap.</summary>
sealed class Sight(HeadlessGame game)
{
    public static readonly Vector2 Size = new(1920, 1080);

    /// <summary>
    /// The last dialog found counts as the frontmost; kept scenes are searched last.
    /// </summary>
    public Spot Spot() =>
        new(
            game.Stage.Scenes.Active?.FindAny<Shared.SceneManager>()?.ActiveSceneCode ?? "none",
            All<IDialogPresenter>().LastOrDefault()?.GetType().Name
        );

    public IEnumerable<Component> Presenters() => All<Presenter.BasePresenter>();

    public int DialogCount() => All<IDialogPresenter>().Count();

    /// <summary>Stays the same while nothing but clocks changes.</summary>
    public string Impression() => Spot() + FaultBook.WithoutNumbers(string.Concat(game.Texts()));

    public Choice[] Choices() =>
        [
            .. All<Control>()
                .Where(control => control is { IsLive: true, IsInteractable: true } && IsFree(control.Object))
                .Select(control => ChoiceOf(control.Object)),
        ];

    static Choice ChoiceOf(SceneObject thing)
    {
        var kind = FaultBook.WithoutNumbers($"{thing.Name}/{thing.Parent?.Name}");
        var words = thing.GetAllInChildren<Label>().Select(label => label.Text).Where(text => text.Length > 0).Take(3).ToArray();
        // Without text, the name uses the position in steps of 200: a middle at 960,540 gives "at
        // 5,3".
        return words is []
            ? new($"{kind} at {Middle(thing).X / 200:0},{Middle(thing).Y / 200:0}", kind, Middle(thing))
            : new(FaultBook.WithoutNumbers(string.Join(' ', words)).ReplaceLineEndings(""), kind, Middle(thing));
    }

    static Vector2 Middle(SceneObject thing) => thing.Place.ToWorld(thing.Place.Box.Center);

    IEnumerable<T> All<T>()
        where T : class =>
        game
            .Stage.Scenes.Loaded.Append(game.Stage.Scenes.Kept)
            .SelectMany(scene => scene.Roots)
            .SelectMany(root => root.GetAllInChildren<T>());

    bool IsFree(SceneObject thing)
    {
        var middle = Middle(thing);
        // The middle must lie at least 1 inside each edge, so x runs from 1 to 1919.
        if (middle != Vector2.Clamp(middle, Vector2.One, Size - Vector2.One))
            return false;
        // Climbs from the frontmost object hit. Hitting a button's own label still reaches the
        // button, while an unrelated object on top doesn't.
        for (var front = game.Stage.Input.Under(middle).FirstOrDefault(); front is not null; front = front.Parent)
            if (front == thing)
                return true;
        return false;
    }
}
