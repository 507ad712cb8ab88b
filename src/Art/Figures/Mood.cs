/*
 * Names the moods that a stance can carry, from Smile to Shy.
 */
namespace Tarvo.Art;

public enum Mood
{
    Smile,
    Calm,
    Wink,
    Cool,
    Shout,
    Ouch,
    Joy,
    Sad,
    Gasp,
    Anger,
    Panic,
    Thought,
    Shy,
}
