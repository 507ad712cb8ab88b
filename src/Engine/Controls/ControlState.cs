/*
 * Lists what a Control can show; Disabled outranks Pressed, and Normal comes last.
 */
namespace Mirel.Engine;

public enum ControlState
{
    Normal,
    Highlighted,
    Pressed,
    Selected,
    Disabled,
}
