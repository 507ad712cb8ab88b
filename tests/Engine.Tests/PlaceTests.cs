/*
 * Checks the geometry of scene objects: anchored rectangles, changes of parent and the size of a
 * canvas. The tests set values on Place and read the derived ones at once, without a Step in
 * between, so a change to a parent or to the screen has to show immediately.
 */
using System.Numerics;

namespace Mirel.Engine.Tests;

public sealed class PlaceTests : StageTest
{
    [Fact]
    public void A_rectangle_follows_its_anchors()
    {
        var (outer, inner) = (new SceneObject("outer"), new SceneObject("inner"));
        outer.Place.Sized(400, 200);
        outer.Put(inner);
        inner.Place.Stretch(10, 20, 30, 40);
        // The four insets are left, bottom, right and top: 400 - 10 - 30 = 360 and 200 - 20 - 40 =
        // 140.
        Assert.Equal(new Vector2(360, 140), inner.Place.Size);
        Assert.Equal(new Vector3(-10, -10, 0), inner.Place.LocalPosition);
        outer.Place.Size = new(800, 200);
        Assert.Equal(new Vector2(760, 140), inner.Place.Size);
        Assert.Equal((new Vector2(10, 20), new Vector2(-30, -40)), (inner.Place.OffsetMin, inner.Place.OffsetMax));

        inner.Place.Pin(1, 1).At(-5, -5).Sized(50, 50);
        // The outer corner is at (400, 100). Pin moves the pivot there too; with a centred pivot
        // the inner corner would be at (420, 120).
        Assert.Equal(new Vector2(395, 95), inner.Place.ToWorld(inner.Place.Box.Max));
    }

    [Fact]
    public void An_object_keeps_its_place_in_the_world_when_it_changes_its_parent()
    {
        var (one, two, thing) = (new SceneObject(), new SceneObject(), new SceneObject());
        one.Place.LocalPosition = new(100, 50, 0);
        one.Place.LocalRotation = new(0, 0, 90);
        two.Place.LocalScale = new(2, 2, 0);
        one.Put(thing);
        thing.Place.LocalPosition = new(10, 0, 3);
        // The parent's turn of 90 degrees makes (10, 0) into (0, 10), which is added to (100, 50).
        Assert.Equal(new Vector2(100, 60), new(thing.Place.Position.X, MathF.Round(thing.Place.Position.Y, 3)));
        thing.SetParent(two, keepWorld: true);
        // The new parent's scale halves x and y. Its z scale is 0, which can't be divided by, so z
        // stays 3.
        Assert.Equal(new Vector3(50, 30, 3), Round(thing.Place.LocalPosition));
        Assert.Equal((90, 0.5f), (MathF.Round(thing.Place.LocalRotation.Z), thing.Place.LocalScale.X));
    }

    static Vector3 Round(Vector3 v) => new(MathF.Round(v.X, 3), MathF.Round(v.Y, 3), MathF.Round(v.Z, 3));

    [Theory]
    [InlineData(1920, 1080, 1920, 1080)]
    [InlineData(960, 270, 3840, 1080)]
    [InlineData(1000, 1000, 1920, 1920)]
    [InlineData(1, 1, 1920, 1920)]
    public void The_canvas_is_never_smaller_than_the_reference(int pixelWidth, int pixelHeight, float width, float height)
    {
        var canvas = Place(new Canvas());
        Stage.Screen.Resize(pixelWidth, pixelHeight);
        // The smaller ratio to 1920 by 1080 sets the scale: 960 by 270 gives .5 and .25, so the
        // canvas is 960 / .25 = 3840 wide.
        Assert.Equal(new Vector2(width, height), canvas.Place.Size);
        Assert.Equal(new Vector2(width, height) / 2, new(canvas.Place.Position.X, canvas.Place.Position.Y));
    }
}
