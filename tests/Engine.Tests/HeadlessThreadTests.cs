namespace Mirel.Engine.Tests;

public sealed class HeadlessThreadTests
{
    [Fact]
    public void Work_that_a_test_starts_before_its_first_frame_goes_on_in_the_frames()
    {
        using var game = new HeadlessGame();
        // As the test runner does between making a game and running the test.
        SynchronizationContext.SetSynchronizationContext(null);

        Assert.True(game.Wait(IsOnMainThreadLater(game.Stage)));

        static async Task<bool> IsOnMainThreadLater(Stage stage)
        {
            await Task.Delay(1);
            return MainThread.IsCurrent;
        }
    }
}
