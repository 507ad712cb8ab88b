using Mirel.Engine;

namespace Mirel.MVRP;

/// <summary>
/// Blocks the player's input while something mustn't be interrupted. Take a hold with <c>using</c>. Holds are counted: the screen is free
/// again when the last holder has finished, failed or been cancelled.
/// </summary>
/// <remarks>
/// A hold of the screen is suspended while a later dialog is open, so that its holder can ask the player, and an error can be closed.
/// </remarks>
public sealed class ScreenHolds
{
    enum Kind
    {
        BackKey,
        Screen,
        Loading,
    }

    sealed class Hold(ScreenHolds holds, Kind kind) : IDisposable
    {
        public Kind Kind { get; } = kind;

        /// <summary>The dialogs that were open when the hold was taken.</summary>
        public IReadOnlyList<SceneObject> Dialogs { get; } = holds._dialogs;
        public CancellationTokenRegistration OwnerGone { get; set; }

        public void Dispose()
        {
            OwnerGone.Unregister();
            if (holds._holds.Remove(this))
                OverlayLoadingManager.Refresh();
        }
    }

    readonly List<Hold> _holds = [];
    IReadOnlyList<SceneObject> _dialogs = [];

    public static ScreenHolds Current => Stage.Current.Shared.Get<ScreenHolds>();

    /// <summary>Whether the screen is held, even if a dialog suspends the hold for the moment.</summary>
    public bool IsHeld => _holds.Exists(static hold => hold.Kind != Kind.BackKey);

    public bool BlocksTaps => _holds.Exists(IsInForce);
    public bool BlocksBackKey => _holds.Exists(hold => hold.Kind == Kind.BackKey || IsInForce(hold));
    public bool ShowsLoading => _holds.Exists(hold => hold.Kind == Kind.Loading && IsInForce(hold));

    /// <summary>Blocks taps and the back key, without showing anything.</summary>
    /// <param name="ownerGone">Ends the hold too, for an owner that is destroyed while it waits.</param>
    public IDisposable Screen(CancellationToken ownerGone = default) => Take(Kind.Screen, ownerGone);

    /// <summary>Like <see cref="Screen"/>, but shows the spinner.</summary>
    public IDisposable Loading(CancellationToken ownerGone = default) => Take(Kind.Loading, ownerGone);

    /// <summary>Blocks only the back key, even in later dialogs. Taps get through, for example to skip a cutscene.</summary>
    public IDisposable BackKey(CancellationToken ownerGone = default) => Take(Kind.BackKey, ownerGone);

    Hold Take(Kind kind, CancellationToken ownerGone)
    {
        var hold = new Hold(this, kind);
        _holds.Add(hold);
        OverlayLoadingManager.Refresh();
        hold.OwnerGone = ownerGone.Register(hold.Dispose);
        return hold;
    }

    bool IsInForce(Hold hold) => hold.Kind != Kind.BackKey && _dialogs.All(dialog => dialog.IsGone || hold.Dialogs.Contains(dialog));

    internal void SetOpenDialogs(IReadOnlyList<SceneObject> dialogs)
    {
        _dialogs = dialogs;
        OverlayLoadingManager.Refresh();
    }
}
