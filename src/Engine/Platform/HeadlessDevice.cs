namespace Mirel.Engine;

/// <summary>Replaces the window in tests and tools, and records what the game asks for.</summary>
public sealed class HeadlessDevice : IDevice
{
    public int TargetFrameRate { get; set; } = 30;
    public bool NeverSleep { get; set; }
    public string Clipboard { get; set; } = "";
    public bool TextInputActive { get; private set; }
    public bool QuitRequested { get; private set; }

    public bool IsSeen { get; set; } = true;
    public bool AttentionRequested { get; private set; }
    public bool HasStore { get; set; }
    public bool HasBrowser { get; set; } = true;
    public IGyroscope? Gyroscope { get; set; }
    public NoticePermission NoticePermission { get; set; } = NoticePermission.Allowed;

    /// <summary>The left end, top and height of the caret, as passed to the input method.</summary>
    public (float X, float Y, float Height) Caret { get; private set; }

    /// <summary>The addresses that would have been opened, in order.</summary>
    public List<string> OpenedUrls { get; } = [];

    public Task<bool> OpenUrl(string url)
    {
        var opens = HasBrowser && Device.IsWebAddress(url);
        if (opens)
            OpenedUrls.Add(url);
        return Task.FromResult(opens);
    }

    public void StartTextInput(float caretX, float caretY, float caretHeight) =>
        (TextInputActive, Caret) = (true, (caretX, caretY, caretHeight));

    public void RequestAttention() => AttentionRequested = true;

    public void RequestNoticePermission()
    {
        if (NoticePermission == NoticePermission.NotRequested)
            NoticePermission = NoticePermission.RequestPending;
    }

    public Task<bool> RequestReview() => Task.FromResult(HasStore);

    public void StopTextInput() => TextInputActive = false;

    public void Quit() => QuitRequested = true;
}
