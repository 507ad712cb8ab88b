/*
 * Checks the kit's controls by what a player would notice: colours, label sizes, the chosen tab,
 * slider values, visible text and sounds. Most tests show one control, send it taps, drags or
 * text, step the game so that the change takes effect, and then read properties, pixels or the
 * values reported.
 */
using System.Numerics;
using Mirel.Engine;
using R3;
using SkiaSharp;
using Tarvo.Kit;
using Tarvo.Shared;

namespace Tarvo.Client.Tests.Kit;

public sealed class KitTests : GameTest
{
    [Fact]
    public void Every_sample_of_the_gallery_can_be_drawn_and_settles()
    {
        Samples.Gather();
        foreach (var name in Samples.Names.Where(n => n.StartsWith("kit-", StringComparison.Ordinal) && n != "kit-motion"))
        {
            var sample = Samples.Find(name)!.Copy(Screen);
            Game.Run(1);
            // A glint crosses the primary button once every four seconds.
            while (Time.UnscaledNow % 4 is < .6 or > 3.8)
                Game.Step();
            // Once this picture is drawn and a further step has passed, a sample at rest must not
            // ask to be drawn again. One that did would cost a redraw in each frame.
            Game.Picture().Dispose();
            Game.Step();
            Assert.False(Game.Stage.NeedsDraw, $"{name} is drawn again though nothing has changed.");
            // Removed before the next sample is judged, which would otherwise share the screen
            // with this one and answer for its redraws.
            sample.Destroy();
            Game.Step();
        }
        Assert.Empty(Game.LinesOf(LogLevel.Error));
    }

    [Fact]
    public void A_picture_is_drawn_even_when_others_have_to_make_room_for_it()
    {
        // Together they are larger than the picture cache.
        for (var i = 0; i < 8; i++)
        {
            // The index in the key makes each sticker a picture of its own. At four bytes a pixel
            // one takes 48 million bytes, and all eight 384 million.
            var sticker = Show(new Sticker(("large", i), static (c, _) => c.Clear(SKColors.Red)).Sized(4000, 3000));
            Game.Step();
            using var picture = Game.Picture();
            Assert.Equal(SKColors.Red, picture.GetPixel(picture.Width / 2, picture.Height / 2));
            sticker.Object.Destroy();
        }
    }

    [Fact]
    public void A_long_label_stays_inside_its_button()
    {
        var button = Show(Ui.Primary("たいへん長いことばをむりやり入れたボタン").Sized(250, 84));
        var label = button.ColorChangeText!;
        Assert.True(label.Layout.Shrunk < 1);
        // The label has to keep 20 free on either side of the 250 wide button, which leaves at
        // most 210; the lower bound catches a label that has collapsed.
        Assert.InRange(label.Place.Size.X, 100, 250 - 40);
    }

    [Fact]
    public void A_button_fades_for_its_own_lock_but_not_while_its_dialog_moves()
    {
        var (dialog, button) = (new CanvasGroup(), Ui.Primary("決定").Sized(250, 84));
        Show(dialog.Put(button));
        // The dialog's lock alone must leave the label white. The button's own lock changes the
        // colour, and unlocking the dialog afterwards must not change it back.
        dialog.Interactable = false;
        Game.Step(2);
        Assert.Equal(SKColors.White, button.ColorChangeText!.Color);
        button.Interactable = false;
        Game.Step(2);
        Assert.NotEqual(SKColors.White, button.ColorChangeText.Color);
        dialog.Interactable = true;
        Game.Step(2);
        Assert.NotEqual(SKColors.White, button.ColorChangeText.Color);
    }

    [Fact]
    public void One_tab_is_on_and_a_tap_chooses_another()
    {
        var (all, grown) = (Ui.Tab("すべて"), Ui.Tab("育成"));
        Show(Ui.Tabs(all, grown).Sized(600, 68));
        Game.Tap("育成");
        Assert.Equal((false, true), (all.IsOn, grown.IsOn));
        // A second tap on the chosen tab must not switch it off, or no tab would be on.
        Game.Tap("育成");
        Assert.True(grown.IsOn);
    }

    [Fact]
    public void A_slider_reports_its_value_before_the_press_and_after_it()
    {
        var slider = Show(Ui.Slider(0, 10, 2, wholeNumbers: true));
        var told = new List<float>();
        slider.OnPointerDownObservable.Subscribe(told.Add);
        slider.OnPointerUpObservable.Subscribe(told.Add);
        Game.Tap(slider.Object);
        // The tap lands in the middle of the range from 0 to 10. The press still reports the old
        // 2, and the release reports the new 5.
        Assert.Equal([2, 5], told);
    }

    [Theory]
    [InlineData(0, -12)]
    [InlineData(10, 12)]
    public void The_outer_half_of_a_sliders_knob_can_be_dragged_too(int end, float aside)
    {
        var slider = Show(Ui.Slider(0, 10, end, wholeNumbers: true));
        var knob = slider.HandlePart!.Place.ToWorld(Vector2.Zero);
        // The press begins 12 outward from the knob's middle, to the left at 0 and to the right at
        // 10. Dragged to the slider's middle, both must end at 5.
        Game.Drag(knob + new Vector2(aside, 0), slider.Place.ToWorld(Vector2.Zero));
        Assert.Equal(5, slider.Value);
    }

    [Fact]
    public void A_word_that_is_converted_at_the_end_of_a_long_text_is_visible()
    {
        var field = Show(Ui.Field());
        field.Text = new string('あ', 40);
        field.Focus();
        // Sends text that is still being converted, after 40 characters that already fill the
        // field.
        Game.Stage.Input.Push(new WindowEvent(WindowEventKind.TextEditing, Button: 0, Text: "ながいことば"));
        Game.Step(2);
        var text = field.Shown!.Place;
        // The text's left edge plus the end of the converted part gives that word's right end in
        // world coordinates, which must not lie beyond the field's right edge.
        Assert.InRange(text.ToWorld(text.Box.Min).X + field.ComposedX.To, 0, field.Place.ToWorld(field.Place.Box.Max).X);
    }

    /// <summary>
    /// Ui.Quiet is given nothing but the label, so the label alone decides the sound.
    /// </summary>
    [Theory]
    [InlineData("閉じる", CustomButton.SE_TYPE.CANCEL)]
    [InlineData("くわしく", CustomButton.SE_TYPE.DECIDE)]
    public void A_quiet_button_sounds_like_leaving_only_when_it_leaves(string label, CustomButton.SE_TYPE sound) =>
        Assert.Equal(sound, Ui.Quiet(label).SeTypeValue);
}
