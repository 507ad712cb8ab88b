namespace Mirel.Engine;

/// <summary>What the stage asks of the machine it runs on. Without a window a stand-in remembers what was asked.</summary>
public interface IDevice
{
    /// <summary>Frames a second, 30 or 60; anything else is brought into that range.</summary>
    int TargetFrameRate { get; set; }

    /// <summary>Keeps the screen from going dark while the player only watches.</summary>
    bool NeverSleep { get; set; }

    string Clipboard { get; set; }

    /// <summary>The window is the one that the player works with.</summary>
    bool IsSeen { get; }

    /// <summary>Lets the window flash or bounce until the player turns to it.</summary>
    void RequestAttention();

    /// <summary>A desktop has none.</summary>
    IGyroscope? Gyroscope => null;

    /// <summary>Notices within the game's own window need nobody's leave.</summary>
    NoticePermission NoticePermission => NoticePermission.Allowed;

    /// <summary>Lets the machine ask the player, where <see cref="NoticePermission"/> isn't settled.</summary>
    void RequestNoticePermission() { }

    /// <summary>Lets the store ask the player for a rating. False where there is none.</summary>
    Task<bool> RequestReview();

    /// <summary>Opens an absolute http or https address in the player's browser. Anything else is refused with false.</summary>
    Task<bool> OpenUrl(string url);

    /// <summary>
    /// Lets the input method work, and told again, follow the caret. It puts its candidates above or below that: physical window pixels,
    /// y down from the window's top to the caret's.
    /// </summary>
    void StartTextInput(float caretX, float caretY, float caretHeight);

    void StopTextInput();

    /// <summary>Asks the window to close, as if the player had closed it.</summary>
    void Quit();
}
