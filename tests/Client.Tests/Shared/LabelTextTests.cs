/*
 * Checks how a label shortens text that is too wide for its place, using one seven-character name
 * at several widths.
 */
using System.Numerics;
using Mirel.Engine;
using Tarvo.Shared;

namespace Tarvo.Client.Tests.Shared;

public sealed class LabelTextTests
{
    [Theory]
    [InlineData(1000, "とても長い名前")]
    [InlineData(1, "…")]
    public void Long_texts_end_with_an_ellipsis(float width, string expected) => Assert.Equal(expected, Shown(width));

    [Fact]
    public void The_ellipsis_takes_the_room_of_one_character()
    {
        var fourLetters = new Label("とても長", TextStyle.Default).PreferredWidth;
        // The place is one unit wider than four letters, so three letters and the ellipsis fit.
        Assert.Equal("とても…", Shown(fourLetters + 1));
    }

    static string Shown(float width)
    {
        var label = new Label("とても長い名前", TextStyle.Default);
        label.Place.Size = new Vector2(width, 40);
        return label.OmissionTextWidth();
    }
}
