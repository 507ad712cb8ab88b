/*
 * Checks the two means by which starts of the program find each other: a pipe that carries
 * messages to the running one, and a claim that one taker at a time can hold on a folder. Both are
 * tied to a folder name and end when they are disposed.
 */
using System.Threading.Channels;

namespace Mirel.Engine.Tests;

public sealed class InstancePipeTests
{
    [Fact]
    public async Task A_second_start_reaches_the_first_as_long_as_that_runs()
    {
        // A random name keeps this pipe apart from others on the machine. The channel hands
        // messages from the pipe's callback to the test.
        var (folder, heard) = (Guid.NewGuid().ToString(), Channel.CreateUnbounded<string>());
        Assert.False(InstancePipe.TrySend(folder, "too early"));
        using (InstancePipe.TryOpen(folder, message => heard.Writer.TryWrite(message)))
        {
            Assert.False(InstancePipe.TrySend(folder + "-other", "elsewhere"));
            foreach (var message in new[] { "", "game://合言葉?a=1", "again" })
            {
                Assert.True(InstancePipe.TrySend(folder, message));
                Assert.Equal(message, await heard.Reader.ReadAsync(TestContext.Current.CancellationToken));
            }
        }
        Assert.False(InstancePipe.TrySend(folder, "too late"));
    }

    [Fact]
    public async Task Of_many_simultaneous_starts_only_one_gets_the_folder()
    {
        using var folder = new TemporaryFolder();
        using var together = new Barrier(4);
        IDisposable? Start()
        {
            // The barrier lets go once all four have arrived, so LongRunning asks for a thread
            // each instead of waiting for the pool to grow.
            together.SignalAndWait();
            return FolderClaim.TryTake(folder["new"]);
        }
        var claims = await Task.WhenAll(Enumerable.Range(0, 4).Select(_ => Task.Factory.StartNew(Start, TaskCreationOptions.LongRunning)));
        Assert.Single(claims.OfType<IDisposable>()).Dispose();
        // Disposing of the claim frees the folder for the next taker.
        using var next = FolderClaim.TryTake(folder["new"]);
        Assert.NotNull(next);
    }
}
