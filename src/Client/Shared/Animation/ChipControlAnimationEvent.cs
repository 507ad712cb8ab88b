/*
 * Routes the events of animation clips to figures: the event's number picks a slot, and the
 * controller found in that slot's object plays the motion named by its text. An event for a slot
 * without a controller does nothing.
 */
namespace Tarvo.Shared;

/// <summary>Lets animation clips play the motions of figures: each event names a slot and a motion.</summary>
public sealed class ChipControlAnimationEvent(params IEnumerable<SceneObject> unitObjs) : Component
{
    readonly SceneObject?[] _unitObjs = [.. unitObjs];
    ChipController?[]? _chipControllers;

    public ChipController?[] ChipControllers => _chipControllers ??= new ChipController?[_unitObjs.Length];

    public ChipController? GetChipController(int index)
    {
        if (index < 0 || index >= _unitObjs.Length)
            return null;
        // A controller that is missing or destroyed is searched for again at the next call, so a
        // figure may arrive late.
        if (ChipControllers[index] is { IsGone: false } known)
            return known;
        if (_unitObjs[index] is { IsGone: true })
            _unitObjs[index] = null;
        return ChipControllers[index] = _unitObjs[index]?.GetInChildren<ChipController>(inactive: true);
    }

    public void PlayUnitMotion(ClipEvent e) => GetChipController(e.Int)?.Play(e.Text);

    public void PlayUnitMotionWithLoop(ClipEvent e) => GetChipController(e.Int)?.Play(e.Text, loop: true);
}
