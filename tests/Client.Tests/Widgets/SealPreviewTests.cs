/*
 * Drags a seal's preview and checks the angles of the seal and its light. Angles run from 0 to
 * 360, so a turn below zero comes out as 335 or 340.
 */
using System.Numerics;
using Mirel.Engine;
using Tarvo.Data.Master;
using Tarvo.View.Shared;

namespace Tarvo.Client.Tests.Widgets;

public sealed class SealPreviewTests : WidgetTest
{
    /// <summary>
    /// With gyro on, the tests read the drag from the light's angles.
    /// </summary>
    SealPreviewView Open(bool gyro = false)
    {
        var view = ObjectTemplate.Of<SealPreviewView>().Copy<SealPreviewView>(Screen);
        Game.Wait(view.Initialize(new SealMaster { AssetName = "0001" }, gyro, gyroSupport: gyro));
        return view;
    }

    /// <summary>Ten units of dragging turn the seal by one degree.</summary>
    static void Drag(SealPreviewView view, float x, float y) => view.RotateTarget(new Vector2(x, y) * 10, Vector2.Zero);

    [Fact]
    public void A_seal_turns_with_the_finger_and_stops_at_its_edges()
    {
        // The second drag would reach 60 but stops at the lower edge, about 35. From there, 60
        // back gives -25, which reads 335, and 25 more runs into the other edge.
        var view = Open();
        Drag(view, 0, -20);
        Assert.Equal(20, view.SealAngles.X, 1f);
        Drag(view, 0, -40);
        Assert.Equal(view.RotLimitX.Min, view.SealAngles.X, 1f);
        Drag(view, 0, 60);
        Assert.Equal(335, view.SealAngles.X, 1f);
        Drag(view, 0, 25);
        Assert.Equal(view.RotLimitX.Max, view.SealAngles.X, 1f);
    }

    [Fact]
    public void The_back_of_a_seal_turns_the_other_way_round()
    {
        var view = Open();
        Drag(view, 0, -20);
        var front = view.SealAngles.X;
        // Turning over takes a moment and resets the angles, so the next drag starts from zero and
        // ends at 340 instead of 20.
        view.SideChange(true);
        Game.Run(.8);
        Assert.Equal(Vector3.Zero, view.SealAngles);
        Drag(view, 0, -20);
        Assert.Equal(360 - front, view.SealAngles.X, 1f);
    }

    [Fact]
    public void The_light_stays_within_its_limit_on_each_axis()
    {
        var view = Open(gyro: true);
        // These vectors go in directly, without the factor of ten in Drag. X is held at 30 while Y
        // still reaches 10, so one axis at its limit doesn't stop the other.
        view.RotateTarget(new(0, -15), Vector2.Zero);
        view.RotateTarget(new(-5, -7.5f), Vector2.Zero);
        Assert.Equal(new Vector2(30, 10), view.LightAngles);
        Assert.Equal(180, view.SealAngles.Y);
    }
}
