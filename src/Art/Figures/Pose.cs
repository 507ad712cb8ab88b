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
}
