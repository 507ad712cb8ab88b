namespace Tarvo.Shared;

/// <summary>What screens know of the tutorial: whether it leads the player, and how to hand the lead back to it.</summary>
public interface ITutorialManager
{
    bool IsFinishTutorial { get; }

    /// <summary>It has been started after a login and isn't over.</summary>
    bool IsRunning { get; }

    TutorialEnum.STATE CurrentState { get; }

    /// <summary>The device holds only what the first steps show.</summary>
    bool IsBeforeDownloadState { get; }

    /// <summary>The guide's talk, for a scene that says by itself when she speaks; null unless the tutorial runs.</summary>
    ITalkControl? Talk { get; }

    /// <summary>Takes up the saved progress after a login or a download.</summary>
    void Initialize();

    /// <summary>Ends whatever it shows or waits for; the progress stays.</summary>
    void Stop();

    void ResetProgress();

    /// <summary>The server knows the player as one who has finished.</summary>
    void ForceFinishTutorial();

    /// <summary>Asks whether to skip the first steps or to take them again, when device and server disagree about them.</summary>
    /// <returns>False when the player has left the question open.</returns>
    Task<bool> ShowTutorialSkipConfirmDialog();

    void SetNextState();

    /// <summary>Runs the step of the current state, and opens the screen that it names. Callers don't wait for it.</summary>
    Task NextTutorial();

    /// <summary>A step is done: on to the next.</summary>
    void Advance();

    /// <summary>Called by a screen that has set itself up: while the tutorial runs, it shuts the player out and goes on there.</summary>
    void TakeOver();

    /// <summary>Shuts the player out of the screen, but not out of dialogs, while the tutorial runs.</summary>
    void ShowUnderDialogTapGuard();
}
