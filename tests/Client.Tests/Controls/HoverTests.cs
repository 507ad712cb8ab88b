/*
 * Opens each named screen in a veteran's game of its own, moves the mouse over the controls that
 * can be clicked there and checks that they grow. A control's scales are read once at rest and
 * once under the mouse, so the test needn't know which of its parts a control enlarges.
 */
using Mirel.Engine;
using Tarvo.Client.Tests.Home;
using Tarvo.Shared;

namespace Tarvo.Client.Tests.Controls;

public sealed class HoverTests(ServerFixture server)
{
    [Theory]
    [InlineData("クエスト")]
    [InlineData("シール図鑑")]
    [InlineData("ショップ")]
    public void Whatever_can_be_clicked_rises_under_the_mouse(string screen)
    {
        using var game = HomeGame.OfVeteran(server);
        game.TapThrough(screen);
        var controls = game
            .Stage.Scenes.Active.Roots.SelectMany(root => root.GetAllInChildren<Control>())
            .Where(control => control is { IsLive: true, IsInteractable: true } && game.IsFree(control.Object))
            .Where(control => control is not (CustomButton { Disable: true } or CustomToggle { Disable: true }))
            .Where(control => control is not Toggle { IsOn: true, Group: not null })
            .ToList();

        Assert.NotEmpty(controls);
        Assert.All(controls, control =>
        {
            var atRest = ScalesOf(control);
            game.Hover(control.Object);
            // One larger part is enough. Zip pairs the parts by their place in the tree, so
            // hovering mustn't add or remove any before the second reading.
            Assert.Contains(ScalesOf(control).Zip(atRest), scale => scale.First > scale.Second);
        });
        game.Save("hover-" + screen);
    }

    static float[] ScalesOf(Control control) =>
        [.. control.Object.GetAllInChildren<Component>(inactive: true).Select(part => part.Place.LocalScale.X)];
}
