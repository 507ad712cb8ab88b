/*
 * Checks small components that adjust the object they sit on or start something on it: they undo
 * scales, fit a parent, turn a target, write a date, fade sprites, trigger animations or listen to
 * a gyroscope. Most tests build a little tree, show it, let frames pass where the component needs
 * them and read the result back from the objects. Cell and Gyroscope give a test control over what
 * would otherwise come from loading or from a device.
 */
using System.Numerics;
using Mirel.Engine;
using Mirel.MVRP.View;
using R3;
using Tarvo.Core;
using Tarvo.Core.Component;
using Tarvo.Presenter;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Client.Tests.Controls;

/// <summary>Small components that resize, turn or start the object that they are on.</summary>
public sealed class FittingTests : GameTest
{
    [Fact]
    public void A_component_keeps_its_size_under_a_scaled_parent_except_on_a_flat_axis()
    {
        // The component has to scale on update, because the parent changes again after it has been
        // shown.
        var (parent, part) = (new Image(), new FixLocalScaler(scaleOnUpdate: true));
        parent.Place.LocalScale = new(2, 4, 1);
        Show(parent.Put(part));
        // The inverse of the parent's scale: 1/2, 1/4 and 1.
        Assert.Equal(new Vector3(.5f, .25f, 1), part.Place.LocalScale);
        parent.Place.LocalScale = new(0, 2, 1);
        Game.Step(2);
        // A scale of 0 has no inverse, so that axis gets 1, while Y gets 1/2.
        Assert.Equal(new Vector3(1, .5f, 1), part.Place.LocalScale);
    }

    [Fact]
    public void The_scale_of_a_canvas_is_undone()
    {
        var (canvas, part) = (new Canvas(), new ReverseCanvasScale());
        canvas.Place.LocalScale = new(2);
        Show(canvas.Put(part));
        Assert.Equal(new Vector3(.5f), part.Place.LocalScale);
    }

    [Fact]
    public void A_component_is_invisible_until_it_fits_its_parent()
    {
        var group = new CanvasGroup();
        // The same group is handed to the component, which fades it, and attached to the object,
        // which it hides.
        var part = new ScaleWithParentSize(new(100, 100), group).With(group);
        Screen.Put(new Image().Sized(300, 50).Put(part));
        Assert.Equal(0, group.Alpha);
        Game.Step(3);
        // The parent's size over the component's own: 300/100 = 3 and 50/100 = .5. Only then does
        // the alpha rise from 0 to 1.
        Assert.Equal((3f, .5f, 1f), (part.Place.LocalScale.X, part.Place.LocalScale.Y, group.Alpha));
    }

    [Fact]
    public void In_a_window_the_safe_area_is_the_whole_screen()
    {
        var child = new SceneObject("Child");
        var area = Show(new SafeAreaManager(childUI: child).Put(child));
        // Anchors from zero to one span the whole parent, and the child keeps its scale.
        Assert.Equal((Vector2.Zero, Vector2.One, Vector3.One), (area.Place.AnchorMin, area.Place.AnchorMax, child.Place.LocalScale));
    }

    [Fact]
    public void A_drag_to_the_right_turns_the_target_about_its_upright_axis()
    {
        var target = new SceneObject("Target");
        var area = Show(new Image().Sized(800, 800).With(new ScrollRotation(target)).Put(target));
        var at = area.Place.ToWorld(Vector2.Zero);
        Game.Drag(at, at + new Vector2(200, 0));
        Assert.InRange(target.Place.LocalRotation.Y, 60, 80.1f);
        // The drag has no upright part, so nothing may turn about X.
        Assert.Equal(0, target.Place.LocalRotation.X);
    }

    [Fact]
    public void A_date_is_shown_between_its_words()
    {
        var label = new Label("", TextStyle.Default);
        new DateTimeText(label, "終了 ", suffix: " まで").SetDateTime(new DateTime(2024, 5, 1, 9, 5, 3));
        // Month, day, hour, minute and second are filled up to two digits: 9:5:3 becomes 09:05:03.
        Assert.Equal("終了 2024/05/01 09:05:03 まで", label.Text);
    }

    [Fact]
    public void Sprites_fade_as_one_and_keep_their_own_opacity()
    {
        var sprite = new WorldSprite { Alpha = .5f };
        var group = Show(new SpriteRendererGroup().Put(sprite));
        group.NextShow();
        Game.Step();
        // The group has hidden the sprite by writing 0 into its alpha. Its own .5 must still be
        // remembered, because the next step expects .5 × .5 = .25.
        Assert.Equal(0, sprite.Alpha);
        group.Alpha = .5f;
        Game.Step();
        Assert.Equal(.25f, sprite.Alpha);
    }

    [Fact]
    public void Two_quick_clicks_set_a_trigger_once()
    {
        var (button, starts) = (Ui.Primary("OK"), 0);
        // The event in the middle of the clip calls the action, so starts counts how often Bounce
        // really played.
        var bounce = new AnimatorState("Bounce", new Clip("Bounce", .1f).Event(.05f, "PlayEvent"), Next: "Rest");
        var animator = new Animator(AnimatorGraph.Of(new AnimatorState("Rest"), bounce)).With(new AnimationActionView(() => starts++));
        Show(animator);
        Show(button.With(new AnimationTriggerOnButtonClick("Bounce", animator)));
        for (var click = 0; click < 3; click++)
        {
            button.Click();
            Game.Run(.3);
        }
        // The clicks come .3 seconds apart and the second is ignored. Bounce is over after .1, so
        // it is the trigger that waits, for longer than .3 but not longer than .6 seconds.
        Assert.Equal(2, starts);
    }

    /// <summary>
    /// Lets the test decide when the cell counts as loaded.
    /// </summary>
    sealed class Cell : BaseView
    {
        public void Finish() => _initializeState.Value = InitializeState.Finish;
    }

    [Fact]
    public void A_cell_appears_once_its_pictures_are_loaded()
    {
        var (cell, group, entry) = (new Cell(), new CanvasGroup(), new ListItemAnimationView());
        cell.With(group).With(entry);
        var presenter = new ListItemAnimationPresenter(entry) { ListAnimationIndex = 0 };
        Show(cell);
        presenter.StartAnimationAtFinishLoadAsset();
        Game.Run(1);
        // A full second has passed, so the cell is waiting for its pictures and is not merely slow
        // to fade in.
        Assert.Equal(0, group.Alpha);
        cell.Finish();
        Game.Run(1);
        Assert.Equal(1, group.Alpha);
    }

    sealed class Gyroscope : IGyroscope
    {
        public bool Enabled { get; set; }
        public Vector3 AngularVelocity { get; set; }
    }

    /// <summary>
    /// The second row is switched on but still, the third turns but is switched off. Neither may be
    /// heard.
    /// </summary>
    [Theory]
    [InlineData(true, 1, true)]
    [InlineData(true, 0, false)]
    [InlineData(false, 1, false)]
    public void Only_a_gyroscope_that_is_on_and_turning_has_an_effect(bool isOn, float speed, bool isHeard)
    {
        ((HeadlessDevice)Device.Current).Gyroscope = new Gyroscope { Enabled = isOn, AngularVelocity = new(speed) };
        var (gyro, heard) = (new Gyro(), false);
        // Subscribed before the component is shown, so that no reading is missed.
        gyro.GyroObservable.Subscribe(_ => heard = true);
        Show(gyro);
        Assert.Equal(isHeard, heard);
    }
}
