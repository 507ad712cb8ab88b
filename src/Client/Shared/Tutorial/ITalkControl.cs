namespace Tarvo.Shared;

/// <summary>Lets a script start the guide's talk, put it aside, and say when a tap leads to the next line.</summary>
public interface ITalkControl
{
    /// <summary>There is a line that the player hasn't tapped away yet.</summary>
    bool IsTalking { get; }

    /// <summary>Ends when the first line is there. Taps count from <see cref="TalkButtonActive"/> on.</summary>
    Task StartTalkScenePublic();

    void HideTalkScene();

    void ShowTalkScene();

    void TalkButtonActive();

    void TalkButtonInactive();
}
