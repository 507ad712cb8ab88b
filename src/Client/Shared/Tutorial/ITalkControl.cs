namespace Tarvo.Shared;

/// <summary>Lets a script start and hide the guide's talk, and decide when a tap leads to the next line.</summary>
public interface ITalkControl
{
    /// <summary>Whether a line is still waiting for the player's tap.</summary>
    bool IsTalking { get; }

    /// <summary>Completes when the first line is shown. Taps count from <see cref="TalkButtonActive"/> on.</summary>
    Task StartTalkScenePublic();

    void HideTalkScene();

    void ShowTalkScene();

    void TalkButtonActive();

    void TalkButtonInactive();
}
