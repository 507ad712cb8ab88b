/*
 * Checks the helpers with which a test plays a headless game: Tap looks for a text on the screen
 * and clicks there, and Wait returns the result of a task. Tap refuses a text that is missing or
 * covered, but has patience with a button that isn't ready yet.
 */
using R3;

namespace Mirel.Engine.Tests;

public sealed class HeadlessTests
{
    [Fact]
    public void A_text_on_the_screen_can_be_tapped_unless_something_covers_it()
    {
        // Without patience the two taps that must fail do so without waiting.
        using var game = new HeadlessGame { Patience = 0 };
        var (canvas, button, clicks) = (new Canvas(), new Button(), 0);
        button.Object.Add(new Image());
        button.Place.At(300, 0).Sized(200, 80);
        button.Put(new Label("決定", new TextStyle()));
        button.Clicked.Subscribe(_ => clicks++);
        canvas.Put(button);
        game.Stage.Scenes.Active.Place(canvas);

        game.Tap("決定");
        Assert.Equal(1, clicks);
        Assert.Throws<InvalidOperationException>(() => game.Tap("キャンセル"));
        // Put in after the button, it lies in front, and it takes hits although it can't be seen.
        var guard = new Image { Alpha = 0 };
        guard.Place.Stretch();
        canvas.Put(guard);
        Assert.Contains("covered", Assert.Throws<InvalidOperationException>(() => game.Tap("決定")).Message);
        Assert.Equal(3, game.Wait(Task.Run(() => 3)));
    }

    /// <summary>A dialog enables its buttons only once it has opened, and every click before that is lost.</summary>
    [Fact]
    public void A_tap_waits_until_a_dialog_has_opened()
    {
        using var game = new HeadlessGame();
        var (canvas, group, button, clicks) = (new Canvas(), new CanvasGroup { Interactable = false }, new Button(), 0);
        button.Object.Add(new Image());
        button.Put(new Label("閉じる", new TextStyle()));
        button.Clicked.Subscribe(_ => clicks++);
        canvas.Put(new SceneObject("Dialog").Put(button));
        // The group sits on the dialog, the parent of the button, and so disables the button from
        // above.
        button.Object.Parent!.Add(group);
        game.Stage.Scenes.Active.Place(canvas);
        // Runs up to its first await and goes on in the frames that Tap lets pass, so it has to be
        // started before the tap.
        Open().Forget();

        game.Tap("閉じる");
        Assert.Equal(1, clicks);

        async Task Open()
        {
            await Wait.Frames(5);
            group.Interactable = true;
        }
    }
}
