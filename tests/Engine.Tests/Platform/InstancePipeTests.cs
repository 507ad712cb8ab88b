using System.Threading.Channels;

namespace Mirel.Engine.Tests;

public sealed class InstancePipeTests
{
    [Fact]
    public async Task A_second_start_reaches_the_first_for_as_long_as_that_runs()
    {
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
}
