using System.Numerics;
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Presenter.EventMap;
using Tarvo.View;

namespace Tarvo.Shared;

/// <summary>The animations on the way into an event or a chapter. Each covers the screen from its first frame, and blocks taps.</summary>
public static class Curtains
{
    /// <summary>Above the top edge of even the tallest window.</summary>
    const float Away = 2000;

    /// <summary>For places without their own.</summary>
    const string ChapterLivery = "first-star indigo paper ribbon";

    /// <summary>A sheet with the land, the title and the host. It stays for a moment, then is peeled off upwards.</summary>
    public static SceneObject Sheet(ArtSubject host, string title)
    {
        const float peel = 1;
        const float end = peel + .45f;
        var animator = new EventTransitionAnimator();
        var sheet = Ui.Layer(
            "Sheet",
            Hem(),
            Ui.Backdrop(host.Land, host.Seed, .78f, .6f),
            new SceneObject("Host").Put(Ui.Figure(host.Figure with { Pose = Pose.Win }, 400).Placed(static p => p.At(0, -250))),
            new SceneObject("Title").Put(
                Ui.Lettering(title, host.Livery.Length > 0 ? host.Livery : ChapterLivery, 1600, 190).Placed(static p => p.At(0, 300))
            ),
            new SceneTransitionPresenter(animator).Placed(static p => p.At(0, -400))
        );
        var clip = new Clip("Curtain", end)
            .Scale("Sheet/Host", (0, 0), (.1f, 0), (.25f, 1.08f), (.35f, 1))
            .Scale("Sheet/Title", (0, 0), (.2f, 0), (.35f, 1.06f), (.45f, 1))
            .Rotation("Sheet", (0, 0), (peel, 0), (end, 7))
            .Position("Sheet", new(0, Vector2.Zero), new(peel, Vector2.Zero, Ease.InCubic), new(end, new(0, Away)));
        return Playing(Ui.Layer("Curtain", Guard(), sheet), clip, animator);
    }

    /// <summary>An event's logo, which falls onto the screen like a sticker on the first visit.</summary>
    public static SceneObject Logo(string image)
    {
        var size = ArtWork.SizeOf(ArtKind.Logo);
        var rays = Sunburst.Of(Palette.Gold);
        var logo = new LoadedPicture(image, size.Width * 1.75f, size.Height * 1.75f);
        var root = Ui.Layer("Logo", Ui.Shade().Placed(static p => p.Stretch()), rays.Named("Rays"), logo.Named("Picture"));
        root.Add(new CanvasGroup());
        var clip = new Clip("Logo", 1.9f)
            .Scale("Picture", (0, 0), (.29f, 0), (.3f, 1.4f), (.5f, .94f), (.62f, 1), (1.7f, 1), (1.9f, .9f))
            .Rotation("Picture", (0, 8), (.3f, 8), (.5f, 0))
            .Scale("Rays", (0, 0), (.45f, 0), (.8f, 2.4f))
            .Rotation("Rays", (0, 0), (1.9f, -30))
            .Alpha("", (0, 1), (1.7f, 1), (1.9f, 0));
        return Playing(root, clip, new EventTransitionAnimator());
    }

    /// <summary>Clouds that part over a map. The screen with the map plays their <see cref="ClipPlayer"/>.</summary>
    public static SceneObject Clouds()
    {
        const float length = .5f;
        var clip = new Clip("Clouds", length)
            .Position("Left", new(0, Vector2.Zero, Ease.InQuad), new(length, new(-Away, 0)))
            .Position("Right", new(0, Vector2.Zero, Ease.InQuad), new(length, new(Away, 0)))
            .Active("Left", (0, true), (length, false))
            .Active("Right", (0, true), (length, false));
        return Playing(Ui.Layer("Clouds", Bank("Left", -1), Bank("Right", 1)), clip);

        static SceneObject Bank(string name, int side)
        {
            var cloud = new Sticker("cloud-bank", static (c, r) =>
                c.Sticker(Shape.Scallop(r.MidX, r.MidY, r.Width * .46f, r.Height * .46f, 16), Ink.Down(r, SKColors.White, Palette.Paper), 4)
            ).Sized(520, 600);
            cloud.Place.At(side * 620, 0).LocalScale = new(4, 4, 1);
            return new SceneObject(name).Put(cloud);
        }
    }

    static Image Guard() => new Image { Color = SKColors.Transparent }.Placed(static p => p.Stretch());

    /// <summary>The white rim of the sheet, which shows once it lifts.</summary>
    static Image Hem() => new Image { Color = SKColors.White, TakesHits = false }.Placed(static p => p.Stretch(-18, -18, -18, -18));

    static SceneObject Playing(SceneObject root, Clip clip, EventTransitionAnimator? animator = null)
    {
        clip.Sample(root, 0);
        root.Add(new ClipPlayer(clip));
        if (animator is not null)
            root.Add(animator);
        return root;
    }
}
