using Mirel.Engine;

namespace Mirel.MVRP;

/// <summary>
/// Shuts the player out while something must not be interrupted. Holds are counted and are taken with <c>using</c>, so the screen is given
/// back when the last holder is done, has failed or was cancelled.
/// </summary>
/// <remarks>
/// A hold of the screen steps aside while a dialog is open that came after it: the holder may ask the player, and an error can be closed.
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

        /// <summary>What was open when it was taken.</summary>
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

    /// <summary>Somebody holds the screen, even if a dialog has it for the moment.</summary>
    public bool IsHeld => _holds.Exists(static hold => hold.Kind != Kind.BackKey);

    public bool BlocksTaps => _holds.Exists(IsInForce);
    public bool BlocksBackKey => _holds.Exists(hold => hold.Kind == Kind.BackKey || IsInForce(hold));
    public bool ShowsLoading => _holds.Exists(hold => hold.Kind == Kind.Loading && IsInForce(hold));

    /// <summary>No tap and no back key gets through; nothing of it can be seen.</summary>
    /// <param name="ownerGone">Ends the hold too, for a holder that is destroyed while it waits.</param>
    public IDisposable Screen(CancellationToken ownerGone = default) => Take(Kind.Screen, ownerGone);

    /// <summary>The same with the spinner.</summary>
    public IDisposable Loading(CancellationToken ownerGone = default) => Take(Kind.Loading, ownerGone);

    /// <summary>Taps get through, as for a direction that can be skipped; the back key does nothing, in later dialogs neither.</summary>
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
