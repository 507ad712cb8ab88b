using Mirel.Engine;

namespace Mirel.Engine.Tests;

/// <summary>The test runner takes the stage's context away between making a game and running the test.</summary>
public sealed class HeadlessThreadTests : IAsyncLifetime
{
    HeadlessGame _game = null!;

    public async ValueTask InitializeAsync()
    {
        await Task.Yield();
        _game = new HeadlessGame();
    }

    public ValueTask DisposeAsync()
    {
        _game.Dispose();
        return default;
    }

    [Fact]
    public void What_a_test_begins_before_its_first_frame_goes_on_in_the_frames()
    {
        Assert.True(_game.Wait(IsOnMainThreadLater(_game.Stage)));

        static async Task<bool> IsOnMainThreadLater(Stage stage)
        {
            await Wait.NextFrame();
            return MainThread.IsCurrent;
        }
    }
}
