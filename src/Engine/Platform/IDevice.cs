namespace Mirel.Engine;

/// <summary>What the game needs from the machine. Without a window, a <see cref="HeadlessDevice"/> records the requests.</summary>
public interface IDevice
{
    /// <summary>Frames per second, clamped to between 30 and 60.</summary>
    int TargetFrameRate { get; set; }

    /// <summary>Keeps the screen on while the player only watches.</summary>
    bool NeverSleep { get; set; }

    string Clipboard { get; set; }

    /// <summary>Whether the window has the focus.</summary>
    bool IsSeen { get; }

    /// <summary>Makes the window flash or bounce until the player turns to it.</summary>
    void RequestAttention();

    /// <summary>Null on a desktop.</summary>
    IGyroscope? Gyroscope => null;

    /// <summary>Notices within the game's own window need no permission.</summary>
    NoticePermission NoticePermission => NoticePermission.Allowed;

    /// <summary>Asks the player for permission, if <see cref="NoticePermission"/> is still open.</summary>
    void RequestNoticePermission() { }

    /// <summary>Has the store ask the player for a rating. False if there is no store.</summary>
    Task<bool> RequestReview();

    /// <summary>Opens an absolute http or https address in the player's browser. Anything else is refused with false.</summary>
    Task<bool> OpenUrl(string url);

    /// <summary>
    /// Starts the input method. Further calls tell it where the caret is now, so that it can show its candidates above or below: in
    /// physical window pixels, with y down to the top of the caret.
    /// </summary>
    void StartTextInput(float caretX, float caretY, float caretHeight);

    void StopTextInput();

    /// <summary>Asks the window to close, as if the player had closed it.</summary>
    void Quit();
}
