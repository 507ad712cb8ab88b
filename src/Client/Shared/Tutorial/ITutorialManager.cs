namespace Tarvo.Shared;

/// <summary>The tutorial as screens see it: whether it guides the player, and how to let it continue.</summary>
public interface ITutorialManager
{
    bool IsFinishTutorial { get; }

    /// <summary>Whether it has started after a login and isn't finished.</summary>
    bool IsRunning { get; }

    TutorialEnum.STATE CurrentState { get; }

    /// <summary>Whether the device has only the assets for the first steps.</summary>
    bool IsBeforeDownloadState { get; }

    /// <summary>The guide's talk, for a scene that decides by itself when she speaks; null unless the tutorial is running.</summary>
    ITalkControl? Talk { get; }

    /// <summary>Continues from the saved progress after a login or a download.</summary>
    void Initialize();

    /// <summary>Ends everything that it shows or waits for, but keeps the progress.</summary>
    void Stop();

    void ResetProgress();

    /// <summary>For a player who has already finished it according to the server.</summary>
    void ForceFinishTutorial();

    /// <summary>Asks whether to skip or repeat the first steps, if the device and the server disagree about them.</summary>
    /// <returns>False if the player hasn't decided.</returns>
    Task<bool> ShowTutorialSkipConfirmDialog();

    void SetNextState();

    /// <summary>Runs the step of the current state, and opens its screen. Callers don't await it.</summary>
    Task NextTutorial();

    /// <summary>Ends the current step and goes on to the next.</summary>
    void Advance();

    /// <summary>Called by a screen that is ready. If the tutorial is running, it blocks the player's input and continues there.</summary>
    void TakeOver();

    /// <summary>Blocks taps on the screen, but not on dialogs, while the tutorial is running.</summary>
    void ShowUnderDialogTapGuard();
}
