using SkiaSharp;
using Xunit;

namespace Mirel.Engine.Tests;

public sealed class ImageTests : StageTest
{
    [Fact]
    public void Icons_and_texts_in_a_column_keep_the_size_that_they_need()
    {
        using var texture = Texture.Solid(SKColors.Red);
        var small = new Image(new Sprite(texture) { PixelsPerUnit = .5f });
        var sized = new Image(new Sprite(texture) { PixelsPerUnit = .5f });
        sized.Place.Sized(64, 32);
        var text = new Label("ああああああああああああ", new TextStyle { Size = 20, Wrap = true });
        var column = new VerticalGroup();
        column.Place.Sized(100, 500);
        column.Put(small, sized, text);
        var canvas = new Canvas();
        Place(canvas);
        canvas.Put(column);
        Step();
        Assert.Equal((200f, 200f), (small.Place.Size.X, small.Place.Size.Y));
        Assert.Equal((64f, 32f), (sized.Place.Size.X, sized.Place.Size.Y));
        Assert.Equal((100f, 3), (text.Place.Size.X, text.LineCount));
        Assert.Equal(text.Layout.Height, text.Place.Size.Y, .1f);
    }

    [Fact]
    public void A_wrapped_text_leaves_its_neighbours_in_a_row_their_room()
    {
        var (icon, text) = (new Image(), new Label("ああああああああああああ", new TextStyle { Size = 20, Wrap = true }));
        icon.Place.Sized(60, 60);
        var row = new HorizontalGroup { Spacing = 10 };
        row.Place.Sized(200, 100);
        row.Put(icon, text);
        var canvas = new Canvas();
        Place(canvas);
        canvas.Put(row);
        Step();
        Assert.Equal((60f, 130f, 2), (icon.Place.Size.X, MathF.Round(text.Place.Size.X), text.LineCount));
    }
}
