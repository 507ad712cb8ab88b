/*
 * Plays the appearance and disappearance of a screen's parts. While enabled, the component is
 * listed in ViewComponentManager, where SceneManager finds it to show the screen and where parts
 * are looked up by name. All show and hide methods end in Animate, which stops the part's earlier
 * tweens, builds new ones and waits for them. The state of a running animation is kept in the
 * ComponentChild, so that a later call can take over from an earlier one.
 */
using System.Numerics;
using Mirel.Engine;

namespace Mirel.MVRP.View;

/// <summary>The root of a screen's template. Animates its parts when the screen appears and disappears.</summary>
public class ViewComponent : Component
{
    public ViewComponent(params ReadOnlySpan<ComponentChild> children) => ComponentChildren.AddRange(children);

    /// <summary>Whether it stays until the whole transition is over.</summary>
    public bool DestroyAfterTransition { get; set; }

    /// <summary>Whether it stays visible until the new screen covers it. Needs <see cref="DestroyAfterTransition"/> too.</summary>
    public bool HideAfterOverlapping { get; set; }

    public List<ComponentChild> ComponentChildren { get; } = [];

    protected override void OnEnabled() => ViewComponentManager.AddComponent(this);

    protected override void OnDisabled() => ViewComponentManager.RemoveComponent(this);

    /// <summary>Shows all parts except the silent ones.</summary>
    public virtual Task ShowComponents() =>
        Task.WhenAll(ComponentChildren.Select(c => c.Silent ? Task.CompletedTask : Animate(c, true)).ToArray());

    /// <summary>
    /// Includes the silent parts, so one that was shown on demand goes too; an inactive one ends at
    /// once in Animate.
    /// </summary>
    public virtual Task HideComponents() => Task.WhenAll(ComponentChildren.Select(c => Animate(c, false)).ToArray());

    /// <summary>Shows a part by its name: one of this component, or of the first one whose object has the second name.</summary>
    public virtual Task ShowComponent(string componentName, string viewComponentName = "") =>
        AnimateOne(componentName, viewComponentName, true);

    public virtual Task HideComponent(string componentName, string viewComponentName = "") =>
        AnimateOne(componentName, viewComponentName, false);

    /// <summary>Whether the part is visible or appearing.</summary>
    public bool IsShown(string componentName) => ComponentChildren.Find(c => c.Child.Name == componentName)?.IsIn == true;

    Task AnimateOne(string name, string of, bool isIn) => FindComponentChild(name, of) is { } child ? Animate(child, isIn) : Wait.Delay(1);

    ComponentChild? FindComponentChild(string componentName, string viewComponentName)
    {
        // If no enabled component's object has the second name, the part is looked up in this
        // component.
        var owner = ViewComponentManager.ViewComponents.FirstOrDefault(v => v.Object.Name == viewComponentName) ?? this;
        return owner.ComponentChildren.Find(c => c.Child.Name == componentName);
    }

    async Task Animate(ComponentChild part, bool isIn)
    {
        var child = part.Child;
        // Returns before the turn is counted, so hiding an inactive part leaves its state alone.
        if (!isIn && !child.ActiveSelf)
            return;
        // The latest call counts, even while an earlier one is still moving the part.
        var turn = ++part.Turn;
        part.IsIn = isIn;
        // Two sets of tweens would otherwise write to the same position, scale or alpha in turn.
        foreach (var old in part.Moving)
            old.Kill();
        if (isIn && part.Silent)
            child.Active = true;
        // With a SpriteRendererGroup the part only fades; its move, scale and fade modes aren't
        // used.
        var tweens = child.Get<SpriteRendererGroup>() is { } sprites
            ? [Run(() => sprites.Alpha, v => sprites.Alpha = v, isIn ? 0 : 1, isIn ? 1 : 0)]
            : Tweens(part, isIn);
        part.Moving = tweens;
        await Task.WhenAll(tweens.Select(t => t.ToTask()).ToArray()).OrCancelled();
        // If a hide with turn 4 is overtaken by a show with turn 5, the numbers differ here and
        // the part stays active.
        if (!isIn && part.Silent && turn == part.Turn)
            child.Active = false;

        Tween Run(Func<float> get, Action<float> set, float from, float to) =>
            With(part, isIn, Engine.Tweens.To(get, set, to, part.Duration).From(from));
    }

    List<Tween> Tweens(ComponentChild part, bool isIn)
    {
        var (place, tweens) = (part.Child.Place, new List<Tween>());
        // Stored only once, before the first move. Reading it again during an interrupted move
        // would make the part drift from its place.
        var rest = part.BasePosition ??= place.AnchoredPosition;
        // With Up and a delta of 10, a part at (0, 0) comes in from (0, -10) and leaves towards
        // (0, 10). UpRight moves by 10 on both axes.
        var way = ComponentChild.Direction(isIn ? part.InMove : part.OutMove) * part.MoveDelta;
        if (way.LengthSquared() >= 1e-10f)
            tweens.Add(
                With(
                    part,
                    isIn,
                    Engine
                        .Tweens.To(() => place.AnchoredPosition, v => place.AnchoredPosition = v, isIn ? rest : rest + way, part.Duration)
                        .From(isIn ? rest - way : rest)
                )
            );
        // Up grows in both directions: from 0.5 to 1 when appearing, from 1 to 1.5 when
        // disappearing. Down shrinks: from 1.5 to 1, then from 1 to 0.5. A factor of 1 means no
        // tween.
        var factor = (isIn ? part.InScale : part.OutScale) switch
        {
            ComponentChild.ScaleTo.Up => isIn ? 0.5f : 1.5f,
            ComponentChild.ScaleTo.Down => isIn ? 1.5f : 0.5f,
            _ => 1,
        };
        if (factor != 1)
            tweens.Add(
                With(
                    part,
                    isIn,
                    Engine
                        .Tweens.To(() => place.LocalScale, v => place.LocalScale = v, new Vector3(isIn ? 1 : factor), part.Duration)
                        .From(new Vector3(isIn ? factor : 1))
                )
            );
        if ((isIn ? part.InFade : part.OutFade) == ComponentChild.FadeMode.Fade && part.Child.Get<CanvasGroup>() is { } group)
        {
            // Set before the fade rather than after it, so a part that is fading out no longer
            // takes input. Without a fade both flags stay as they are.
            group.Interactable = group.BlocksHits = isIn;
            tweens.Add(With(part, isIn, group.FadeTo(isIn ? 1 : 0, part.Duration).From(isIn ? 0 : 1)));
        }
        return tweens;
    }

    Tween With<T>(ComponentChild part, bool isIn, ValueTween<T> tween) =>
        tween.Curve(isIn ? part.InAnimationCurve : part.OutAnimationCurve).With(this);
}
