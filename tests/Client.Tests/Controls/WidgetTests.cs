/*
 * Checks single widgets of the kit in a bare test game: which points of a picture take taps, how
 * animations and running texts keep time, and what effects leave behind. Each test shows its
 * widget, feeds it input or lets frames pass, and then reads the widget's state, the objects under
 * a point or the pixels of a picture. Time moves only through the game's own steps, so the delays
 * in the tests can be reckoned exactly.
 */
using System.Numerics;
using Mirel.Engine;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Kit;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Client.Tests.Controls;

public sealed class WidgetTests : GameTest
{
    /// <summary>A ring that is 100 units wide. Taps miss in its hole and beside its corners.</summary>
    [Theory]
    [InlineData(45, 0, true)]
    [InlineData(0, 0, false)]
    [InlineData(47, 47, false)]
    public void Taps_follow_the_outline_of_a_picture(float x, float y, bool isHit)
    {
        using var surface = SKSurface.Create(new SKImageInfo(100, 100));
        surface.Canvas.DrawCircle(50, 50, 44, Ink.Line(SKColors.Black, 12));
        var filter = new PhysicsShapeRaycastFilter();
        var image = Show(new Image(new Sprite(new Texture(surface.Snapshot()))).Sized(100, 100).With(filter));
        // The line of 12 around a radius of 44 covers radii 38 to 50. A tap at 45 hits it, the
        // centre lies in the hole, and (47, 47) is about 66 away from the centre though still
        // inside the square. The point is checked through the game's input and through the filter
        // alone.
        var at = image.Place.ToWorld(new Vector2(x, y));
        Assert.Equal(isHit, Game.Stage.Input.Under(at).Contains(image.Object));
        Assert.Equal(isHit, filter.IsRaycastLocationValidExternal(at));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Taps_stay_blocked_in_a_window_that_grows(bool isOffCentre)
    {
        var (guard, holder) = (new TapGuardView(), new SceneObject());
        Screen.Put(holder.Put(guard));
        holder.Place.At(isOffCentre ? 300 : 0, 0);
        guard.ShowTapGuard();
        if (isOffCentre)
            guard.SetTapGuardScreenCenter();

        // The guard is already up when the window changes its shape, so it has to follow the new
        // size. The opposite corners, 2 units inside, show whether it still reaches the edges,
        // also when its parent is off centre.
        Game.Stage.Screen.Resize(1000, 300);
        Game.Step();

        Vector2[] corners = [new(2, 2), Game.Stage.Screen.Size - new Vector2(2)];
        Assert.All(corners, at => Assert.Contains(guard.Object, Game.Stage.Input.Under(at)));
    }

    /// <summary>Taps in the notch of an L miss.</summary>
    [Theory]
    [InlineData(-.3f, .3f, true)]
    [InlineData(.3f, -.3f, true)]
    [InlineData(.3f, .3f, false)]
    public void An_authored_outline_counts_more_than_pixels(float x, float y, bool isHit)
    {
        // The outline spans -.5 to .5 and is stretched over the 100 units of the image. It leaves
        // out the upper right quarter, so (.3, .3) lands at (30, 30) in the notch and misses,
        // although the picture has a pixel there.
        var sprite = new Sprite(Texture.White)
        {
            PixelsPerUnit = 1,
            Outlines =
            [
                [new(-.5f, -.5f), new(.5f, -.5f), new(.5f, 0), new(0, 0), new(0, .5f), new(-.5f, .5f)],
            ],
        };
        var filter = new PhysicsShapeRaycastFilter();
        var image = Show(new Image(sprite).Sized(100, 100).With(filter));
        Assert.Equal(isHit, filter.IsRaycastLocationValid(image.Place.ToWorld(new Vector2(x, y) * 100)));
    }

    [Fact]
    public void A_cell_appears_when_it_is_its_turn_and_can_be_tapped_at_the_end()
    {
        var group = new CanvasGroup();
        var cell = new ListItemAnimationView
        {
            StartDelayTime = .1f,
            DelayTimeWithIndex = .05f,
            Time = .2f,
            MoveDelta = 30,
        };
        Show(new Image().With(group).With(cell));
        // Cell 4 waits .1 + 4 * .05 = .3 seconds and then moves for .2. At .28 it is still
        // transparent, 30 units low and deaf to taps; at .58 it has been done since .5.
        cell.StartAnimation(4);
        Game.Run(.28);
        Assert.Equal((0f, -30f, false), (group.Alpha, cell.Place.AnchoredPosition.Y, group.BlocksHits));
        Game.Run(.3);
        Assert.Equal((1f, 0f, true), (group.Alpha, cell.Place.AnchoredPosition.Y, group.BlocksHits));
    }

    [Fact]
    public void An_image_is_grey_only_while_that_is_allowed()
    {
        var (gray, image) = (new GrayOutImage(), new Image());
        Show(image.With(gray));
        // Two switches work together: EnableGrayOutImage permits the effect and EnableGrayOut asks
        // for it. The request made while it was forbidden is remembered, and takes effect as soon
        // as the permission comes.
        gray.EnableGrayOutImage(false);
        gray.EnableGrayOut(true);
        Assert.Equal(GrayOut.Off, image.GrayOut);
        gray.EnableGrayOutImage(true);
        Assert.NotEqual(GrayOut.Off, image.GrayOut);
        gray.EnableGrayOutImage(false);
        Assert.Equal(GrayOut.Off, image.GrayOut);
    }

    [Fact]
    public void Long_texts_scroll_and_start_again_together()
    {
        var (longer, shorter) = (Text(new string('長', 40)), Text("短"));
        var controller = new ScrollTextController();
        Show(controller).Put(longer, shorter);
        controller.InitializeScrollText([longer, shorter]);
        Game.Step(4);
        // The short text is done first and has to wait for the long one, which still runs.
        Game.Until(() => shorter.IsEndScroll);
        Assert.False(longer.IsEndScroll);
        // Both texts may start again in the very frame in which the long one ends, so its end
        // could go unseen. The short text's new start is therefore accepted as well.
        Game.Until(() => longer.IsEndScroll || !shorter.IsEndScroll);
        Game.Step(3);
        Assert.False(longer.IsEndScroll);

        static ScrollText Text(string text)
        {
            var scroll = new ScrollText(TextStyle.Default) { ScrollSpeed = 2000, WaitTime = .1f }.Sized(300, 50);
            scroll.UpdateText(text);
            return scroll;
        }
    }

    [Fact]
    public void A_press_leaves_a_burst_and_a_trail_of_sparks_of_which_few_are_kept()
    {
        var manager = Show(new TapEffectManager());
        Push(WindowEventKind.PointerDown, new(500, 500));
        Game.Step(9);
        // Nine frames after the press there are ten sparks, numbered in the order of the tree. A
        // second after the release five objects are left, hidden for later use, so the rest were
        // removed.
        Assert.Equal(Enumerable.Range(0, 10), manager.Object.GetAllInChildren<TapEffect>().Select(effect => effect.Spark));
        Push(WindowEventKind.PointerUp, new(500, 500));
        Game.Run(1);
        Assert.Equal([false, false, false, false, false], manager.Object.Children.Select(effect => effect.ActiveSelf));
    }

    [Fact]
    public void The_console_shows_one_section_and_collapses_its_groups()
    {
        var console = new SplitLayoutView();
        var (first, second) = (console.AddSection("A"), console.AddSection("B"));
        var body = console.CreateVerticalGroup(second.Content, "数値");
        Show(console);
        // The section that was added first is the open one. Tapping another header swaps them,
        // while a group's own button folds just its body.
        Assert.Equal((true, false), (first.Content.Active, second.Content.Active));

        Tap(second.Header);
        Assert.Equal((false, true), (first.Content.Active, body.ActiveInTree));
        Tap(second.Content.FindDeep("button")!);
        Assert.False(body.ActiveInTree);

        // The names given are those to keep. What remains is the header and the content of B, both
        // with its name.
        console.DestroyInActiveSection(["B"]);
        Game.Step();
        Assert.Equal(["B", "B"], console.SectionView.Children.Concat(console.ContentView.Children).Select(part => part.Name));

        void Tap(SceneObject thing)
        {
            Press(thing);
            Release(thing);
            Game.Step();
        }
    }

    [Fact]
    public void A_filter_changes_what_is_below_it_and_nothing_else()
    {
        var volume = new Volume { Film = new Film(Gray: 1) };
        // The order of the Show calls matters: the filter sits on the left image, and the right
        // one is added later and so lies above it.
        var (left, right) = (Red(-300).With(new PostProcessing(volume)), Red(300));
        Show(left);
        Show(right);
        // A volume has no weight at first, so its film doesn't show yet.
        Assert.Equal((SKColors.Red, SKColors.Red), Colors());
        volume.Weight = 1;
        var (gray, red) = Colors();
        Assert.Equal(SKColors.Red, red);
        // Equal red, green and blue make a grey, whatever its brightness.
        Assert.Equal((gray.Red, gray.Red), (gray.Green, gray.Blue));

        static Image Red(float x) =>
            new Image { Color = SKColors.Red }
                .Sized(100, 100)
                .Placed(p => p.At(x, 0));

        (SKColor, SKColor) Colors()
        {
            // The pictures are 1920 by 1080, so images at -300 and 300 from the centre are found
            // at x = 960 - 300 and 960 + 300.
            using var picture = Game.Picture();
            return (picture.GetPixel(660, 540), picture.GetPixel(1260, 540));
        }
    }
}
