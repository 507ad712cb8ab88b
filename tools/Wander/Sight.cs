using System.Numerics;
using Mirel.Engine;
using Mirel.Interface;

namespace Tarvo.Wander;

/// <summary>What a player makes of the screen: where they are, and what they could tap.</summary>
sealed class Sight(HeadlessGame game)
{
    public static readonly Vector2 Size = new(1920, 1080);

    public string Screen() => game.Stage.Scenes.Active?.FindAny<Shared.SceneManager>()?.ActiveSceneCode ?? "none";

    /// <summary>The frontmost dialog, which is the same place over any screen; without one the screen. Fit for a file's name.</summary>
    public string Place() => All<IDialogPresenter>().LastOrDefault()?.GetType().Name ?? Screen();

    /// <summary>Stays the same while nothing happens but that clocks run.</summary>
    public string Impression() => Place() + FaultBook.WithoutNumbers(string.Concat(game.Texts()));

    public Control[] FreeControls() =>
        [.. All<Control>().Where(control => control is { IsLive: true, IsInteractable: true } && IsFree(control.Object))];

    public static string NameOf(Control control)
    {
        var thing = control.Object;
        var label = thing.GetAllInChildren<Label>().FirstOrDefault(label => label.Text.Length > 0);
        return FaultBook.WithoutNumbers(label?.Text ?? $"{thing.Name}/{thing.Parent?.Name}");
    }

    public static Vector2 Middle(SceneObject thing) => thing.Place.ToWorld(thing.Place.Box.Center);

    IEnumerable<T> All<T>()
        where T : class =>
        game
            .Stage.Scenes.Loaded.Append(game.Stage.Scenes.Kept)
            .SelectMany(scene => scene.Roots)
            .SelectMany(root => root.GetAllInChildren<T>());

    bool IsFree(SceneObject thing)
    {
        var middle = Middle(thing);
        if (middle != Vector2.Clamp(middle, Vector2.One, Size - Vector2.One))
            return false;
        for (var front = game.Stage.Input.Under(middle).FirstOrDefault(); front is not null; front = front.Parent)
            if (front == thing)
                return true;
        return false;
    }
}
