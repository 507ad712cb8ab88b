/*
 * Checks labels and world sprites: when a label makes a new layout, how it wraps, how its letters
 * appear and how large a sprite is drawn. The tests use wide letters that are as broad as the font
 * size, so line breaks can be worked out by hand. Those that look at the picture step the stage
 * first and then read pixels from Picture.
 */
using SkiaSharp;

namespace Mirel.Engine.Tests;

public sealed class LabelTests : StageTest
{
    [Fact]
    public void Setting_the_same_value_again_costs_nothing()
    {
        var (label, image) = (new Label("HP 120", TextStyle.Default), new Image());
        Place(new Canvas()).Put(label, image);
        Step();
        // Drawing once clears the need to draw, so NeedsDraw can show below whether setting equal
        // values asks for it again.
        using var first = Picture();
        var layout = label.Layout;

        for (var i = 0; i < 3; i++)
            Set();
        var before = GC.GetAllocatedBytesForCurrentThread();
        Set();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.False(Stage.NeedsDraw);

        label.Alpha = .5f;
        Assert.True(Stage.NeedsDraw);
        // A new alpha needs another drawing but keeps the layout object, since no letter moves.
        Assert.Same(layout, label.Layout);

        void Set()
        {
            label.Text = "HP 120";
            label.FontSize = 30;
            label.Color = new(1, 1, 1);
            label.Wrap = false;
            image.Sprite = null;
            image.FillAmount = 1;
            image.GrayOut = GrayOut.Off;
        }
    }

    [Fact]
    public void A_wrapped_label_follows_its_width()
    {
        var label = new Label("ああああああああああ", new TextStyle { Size = 20, Wrap = true });
        label.Place.Sized(100, 50);
        // Ten letters of 20 need 200, which stays the preferred width though they wrap at 100 into
        // two lines of 26 each.
        Assert.Equal((2, 200f, 52f), (label.LineCount, MathF.Round(label.PreferredWidth), MathF.Round(label.PreferredHeight)));
        label.Place.Sized(50, 50);
        // A width of 50 holds two letters, so ten make five lines.
        Assert.Equal(5, label.LineCount);
    }

    [Fact]
    public void Letters_appear_one_by_one_over_all_lines()
    {
        // Two lines of five.
        var label = new Label("田田田田田田田田田田", new TextStyle { Size = 20, Wrap = true });
        label.Place.Sized(100, 52);
        Place(new Canvas()).Put(label);
        int[] inks = [.. new[] { 0, 2.5f, 5, 8, 10, float.PositiveInfinity }.Select(Ink)];
        Assert.Equal(0, inks[0]);
        Assert.Equal(inks.Order(), inks);
        // Six amounts give five different sums, because 10 letters and infinity both show
        // everything.
        Assert.Equal(5, inks.Distinct().Count());
        // All letters are the same, so five of them have half the ink of ten, within 2 percent.
        Assert.InRange(inks[2] * 2, inks[4] * .98, inks[4] * 1.02);

        int Ink(float shown)
        {
            label.Shown = shown;
            Step();
            using var picture = Picture();
            // On black, the sum of the red channel grows with each letter that is drawn.
            return picture.Pixels.Sum(static pixel => pixel.Red);
        }
    }

    [Fact]
    public void World_sprites_are_as_large_as_their_pixels_say()
    {
        using var texture = Texture.Solid(SKColors.Red);
        Place(new Camera());
        var sprite = new WorldSprite(new Sprite(texture) { PixelsPerUnit = .5f, Pivot = new(0, 0) });
        Place(sprite);
        Step();
        using var picture = Picture(1920, 1080);
        // The pivot is the lower left corner and sits in the middle of the picture, at (960, 540).
        // The sprite reaches 200 pixels right and up, so 195 is inside and 205 outside.
        Assert.Equal(SKColors.Red, picture.GetPixel(960 + 195, 540 - 195));
        Assert.Equal(SKColors.Black, picture.GetPixel(960 + 205, 540 - 195));
        Assert.Equal(SKColors.Black, picture.GetPixel(955, 545));
    }
}
