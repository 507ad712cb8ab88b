/*
 * Lays out the hand and gives each place its own animator, so that one can shake without the
 * others. CreateHand returns that animator with the seal, and the caller plays Miss on it.
 */
using Tarvo.Art;

namespace Tarvo.View.MiniGame;

/// <summary>The places of the hand, close together for short pointer movements. A place shakes when its seal misses.</summary>
public sealed class HandView : BaseView
{
    public const string Miss = "MiniGameMiss";
    const float Step = 294;

    public HandView() => this.Around(0, -356, 0, 0);

    public (SceneObject Seal, Animator Animator) CreateHand(int slot, ObjectTemplate sealPrefab)
    {
        var shake = new Clip(Miss, .36f)
            .Rotation("Shaken", (0, 0), (.04f, 8), (.12f, -8), (.2f, 5), (.28f, -3), (.34f, 0))
            .Alpha("Cross", (0, 1), (.2f, 1), (.34f, 0));
        var rest = new Clip("Idle", 0).Rotation("Shaken", (0, 0)).Alpha("Cross", (0, 0));
        var animator = new Animator(AnimatorGraph.Of(new("Idle", rest), new(Miss, shake, "Idle"))) { Unscaled = true };
        var (shaken, cross) = (new SceneObject("Shaken"), Ui.Glyph(Sign.Close, 180).Named("Cross"));
        cross.Alpha = 0;
        // Slot 1 is the middle: slots 0, 1 and 2 lie at -294, 0 and 294.
        this.Put(animator.Around((slot - 1) * Step, 0, 0, 0).Put(shaken, cross));
        // The seal goes under "Shaken", so it turns with the shake while the cross, a sibling,
        // stays upright.
        return (vInstantiate(sealPrefab, shaken), animator);
    }
}
