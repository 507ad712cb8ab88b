namespace Tarvo.Art;

public enum Pose
{
    Idle,
    Walk,
    Attack,
    Cast,
    Hurt,
    Down,
    Win,

    /// <summary>The great moment of a cut-in; it follows from how the figure stands at ease.</summary>
    Flourish,
}
