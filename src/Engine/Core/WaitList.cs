/*
 * Turns polled conditions into tasks. Add stores an entry, and Step checks the entries in order,
 * completing the task of each whose condition holds, which resumes its caller inside the loop.
 * Cancellation or a throwing condition also completes an entry. Completed entries stay listed
 * until the end of a Step.
 */
namespace Mirel.Engine;

/// <summary>Conditions that are polled in one step of the frame.</summary>
sealed class WaitList
{
    sealed class Entry : TaskCompletionSource
    {
        public required Func<bool> Condition;
        public required int Since;
        public CancellationToken Token;
        public CancellationTokenRegistration Registration;
    }

    readonly List<Entry> _entries = [];

    public Task Add(Func<bool> condition, CancellationToken token, bool sameFrame = false)
    {
        if (token.IsCancellationRequested)
            return Task.FromCanceled(token);
        // An entry added in frame 5 has Since 5 and is skipped until frame 6; with -1 it can be
        // checked in the same frame.
        var entry = new Entry
        {
            Condition = condition,
            Since = sameFrame ? -1 : Time.Frame,
            Token = token,
        };
        if (token.CanBeCanceled)
            entry.Registration = token.Register(() => entry.TrySetCanceled(token));
        _entries.Add(entry);
        return entry.Task;
    }

    public void Step()
    {
        // Waits added by resumed callers are first checked in the next step.
        var count = _entries.Count;
        for (var i = 0; i < count; i++)
        {
            var entry = _entries[i];
            if (entry.Task.IsCompleted || entry.Since >= Time.Frame)
                continue;
            try
            {
                if (entry.Condition())
                {
                    entry.Registration.Dispose();
                    FrameCosts.Begin();
                    entry.TrySetResult();
                    FrameCosts.End("what had waited");
                }
            }
            catch (Exception error)
            {
                entry.Registration.Dispose();
                entry.TrySetException(error);
            }
        }
        // Removed only after the loop, so that the indices stay valid during it.
        _entries.RemoveAll(static e => e.Task.IsCompleted);
    }

    public void Clear() => _entries.Clear();
}
