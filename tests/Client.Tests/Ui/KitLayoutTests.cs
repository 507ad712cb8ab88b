/*
 * Builds small dialogs and controls with the Ui helpers, shows them in a running game and checks
 * sizes, keys, pointer reactions and reported values. Expected sizes are written as sums of
 * widths, paddings and gaps, so a change to one of these in the kit shows up here.
 */
using Mirel.Engine;
using R3;
using Type = Tarvo.Kit.Type;

namespace Tarvo.Client.Tests.Kit;

public sealed class KitLayoutTests : GameTest
{
    [Fact]
    public void A_dialog_grows_with_its_content_until_its_list_scrolls()
    {
        var list = Ui.Column();
        var dialog = Show(Ui.Dialog("題", 900, Ui.ScrollColumn(400, list), Ui.Buttons(Ui.Quiet("閉じる"))));
        float HeightWithAnotherCard()
        {
            list.Put(Ui.Card().Holding(Ui.Row()).High(150));
            Game.Step(2);
            return dialog.Place.Size.Y;
        }
        var heights = Enumerable.Range(0, 4).Select(_ => HeightWithAnotherCard()).ToArray();
        // A card adds its 150 and a gap of 16. Two cards take 316 and fit into the scroll area's
        // 400; three would take 482, so from the third on the dialog keeps its height and the list
        // scrolls.
        Assert.Equal(150 + 16, heights[1] - heights[0]);
        Assert.Equal(heights[2], heights[3]);
        Assert.Equal(900 - 2 * 56, list.Object.Children[0].Place.Size.X);
    }

    [Fact]
    public void A_long_text_in_nested_groups_wraps_and_leaves_its_neighbours_their_size()
    {
        var (text, button) = (Ui.Text(Type.Description, new string('あ', 90)), Ui.Secondary("使う").Sized(140, 64));
        var card = Ui.Card().Holding(Ui.Row(Ui.Column(text).Grow(), button), 20);
        Show(Ui.Dialog("題", 800, card));
        Assert.Equal(140, button.Place.Size.X);
        // The text gets what the others leave: 800 less the dialog's edges, the card's padding,
        // the gap and the button is 492.
        Assert.Equal(800 - 2 * 56 - 2 * 20 - 16 - 140, text.Place.Size.X);
        Assert.Equal(text.PreferredHeight + 2 * 20, card.Place.Size.Y, 1f);
    }

    [Fact]
    public void Enter_presses_the_button_of_a_field_unless_it_is_locked()
    {
        var (button, pressed) = (Ui.Primary("決定"), 0);
        var field = Ui.Field().Submits(button);
        Show(Ui.Dialog("題", 900, field, Ui.Buttons(button)));
        button.Clicked.Subscribe(_ => pressed++);
        foreach (var (isOpen, key) in new[] { (true, Key.Enter), (true, Key.Escape), (false, Key.Enter) })
        {
            button.Interactable = isOpen;
            Game.Tap(field.Object);
            Game.Press(key);
        }
        // Of the three rounds only the first counts: Escape does not submit, and Enter does
        // nothing while the button is locked.
        Assert.Equal(1, pressed);
    }

    [Fact]
    public void A_control_that_rises_under_the_mouse_settles_when_it_leaves_even_after_a_click()
    {
        var card = Show(Ui.Touchable(Ui.Card().Sized(200, 200)));
        var middle = card.Place.ToWorld(default);
        Push(WindowEventKind.PointerMoved, middle + new System.Numerics.Vector2(5));
        Assert.True(card.Place.LocalScale.X > 1);
        Game.Tap(card.Object);
        // The card reaches 100 from its middle, so 400 is well outside. The scale needs some time
        // to return to 1.
        Push(WindowEventKind.PointerMoved, middle + new System.Numerics.Vector2(400));
        Game.Run(.5);
        Assert.Equal(1, card.Place.LocalScale.X, 1e-4f);
    }

    [Fact]
    public void The_stepper_stays_in_its_range_and_reports_only_changes()
    {
        var (stepper, told) = (Ui.Stepper(), new List<int>());
        Show(Ui.Dialog("題", 900, stepper));
        stepper.Changed.Subscribe(told.Add);
        stepper.SetRange(1, 3);
        stepper.Minus.Click();
        stepper.Value = 2;
        stepper.Plus.Click();
        stepper.Plus.Click();
        stepper.SetRange(1, 0);
        // Minus at the lower end, the value set by code and the second Plus at 3 are not reported.
        // The empty range from 1 to 0 pulls the value down to 1, which is.
        Assert.Equal([3, 1], told);
    }
}
