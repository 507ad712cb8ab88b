/*
 * Draws in stage units of 1920 by 1080, which Layer halves to the pixels of a frame. Paint chooses
 * between two scripts. Each renders its scenery into layers, then gives Frames a callback that
 * gets the time in seconds, lays the scenery down and draws what moves. The order of drawing in
 * that callback decides what covers what.
 */
namespace Tarvo.Art;

/// <summary>Paints a short film frame by frame. Things that don't move are painted once, which also keeps the file small.</summary>
public static class Reel
{
    public const int Width = 960;
    public const int Height = 540;
    public const int FramesPerSecond = 15;
    const int StarCount = 9;

    static readonly SKRect _stage = Box(0, 0, 1920, 1080);

    /// <summary>Returns the name of the film's sound, or null.</summary>
    public static string? SoundOf(FilmKind kind) =>
        kind switch
        {
            FilmKind.FallingStars => "starfall",
            FilmKind.RisingStars => "rainbow",
            _ => null,
        };

    /// <summary>The caller disposes of the frames.</summary>
    public static SKImage[] Paint(FilmKind kind, ArtSubject who) => kind is FilmKind.Showcase ? Showcase(who) : Stars(kind, who);

    static SKImage[] Showcase(ArtSubject who)
    {
        using var land = Layer(c =>
        {
            Landscapes.Draw(c, _stage, who.Land, who.Seed, .82f);
            var light = who.Element.Hue().Light(.5f);
            c.DrawRect(_stage, Ink.Glow(new(760, 620), 760, light.Fade(.7f), light.Fade(.25f), light.Fade(0)));
        });
        using var hero = new LiveFigure(who.Figure, 660);
        var effect = LiveEffect.Of($"finale_{who.Element}");
        return Frames(3, (c, t) =>
        {
            Lay(c, land);
            c.Save();
            c.Translate(760, 960);
            // Each motion counts from its own start: at t = 1 the hero is .6 seconds into the
            // attack, which began at .4.
            var (motion, since) = t switch
            {
                < .4f => ("wait", 0),
                < 1.4f => ("attack", .4f),
                < 2.7f => ("win", 1.4f),
                _ => ("wait", 2.7f),
            };
            hero.Draw(c, motion, t - since);
            c.Restore();
            // This shift needs no Restore, because Layer gives each frame its own canvas.
            c.Translate(1400, 640);
            c.Scale(1.5f);
            effect.Draw(c, t - .45f);
        });
    }

    static SKImage[] Stars(FilmKind kind, ArtSubject who)
    {
        const float Seconds = 3.6f;
        const string Sea = "shore night lighthouse";
        // Both layers get the same arguments except for the parts, so that ground and sky fit
        // together with the stars between them.
        using var sky = Layer(c => Landscapes.Draw(c, _stage, Sea, who.Seed, .9f, .97f, .4f, parts: LandParts.Sky));
        using var ground = Layer(c => Landscapes.Draw(c, _stage, Sea, who.Seed, .9f, .97f, .4f, parts: LandParts.Ground));
        return Frames(Seconds, (c, t) =>
        {
            Lay(c, sky);
            // Rising is falling with the time run backwards. Taking i * 4 modulo 9 mixes the order
            // without repeating a delay: stars 0, 1 and 2 begin to fall at .3, 1.1 and 1.9
            // seconds.
            for (var i = 0; i < StarCount; i++)
                Star(c, i, (kind is FilmKind.FallingStars ? t : Seconds - t) - .3f - i * 4 % StarCount * .2f);
            Lay(c, ground);
        });
    }

    /// <summary>Draws a star, this many seconds after its corner began to lift. It leaves a pale patch where it stuck.</summary>
    static void Star(SKCanvas c, int index, float time)
    {
        const float Peeling = .4f;
        var (x, y, size) = (400 + index * 170, 110 + Lot.Pick(index, "height", 270), 46 + Lot.Pick(index, "size", 34));
        // Before its turn a star has a negative time, which both limits turn into 0, so it sits
        // still.
        var peeled = Math.Clamp(time / Peeling, 0, 1);
        var fall = Math.Max(0, time - Peeling);
        c.DrawPath(Shape.Star(x, y, size), Ink.Fill(Paper.Fade(.2f * peeled)));
        var at = new SKPoint(x - fall * 150 + MathF.Sin(fall * 6) * 30, y + fall * fall * 520);
        // The pale patch is already drawn, so it stays when the star is gone.
        if (at.Y > 900)
            return;
        c.DrawCircle(at, size * 2.4f, Ink.Glow(at, size * 2.4f, Gold.Fade(.45f), Gold.Fade(0)));
        c.Save();
        c.Translate(at);
        c.RotateDegrees(-peeled * 22 - fall * 190);
        c.Scale(1 - .5f * MathF.Abs(MathF.Sin(peeled * 1.2f + fall * 5)), 1);
        new Cutout().Add(Shape.Star(0, 0, size), Gold).Draw(c, 0, 0);
        c.Restore();
    }

    /// <summary>
    /// The array is filled before this returns, so callers may dispose of their layers afterwards.
    /// 3 seconds give 45 frames, the last at 44/15.
    /// </summary>
    static SKImage[] Frames(float seconds, Action<SKCanvas, float> draw) =>
        [.. Enumerable.Range(0, (int)(seconds * FramesPerSecond)).Select(frame => Layer(c => draw(c, (float)frame / FramesPerSecond)))];

    static SKImage Layer(Action<SKCanvas> draw)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Width, Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        surface.Canvas.Scale(Width / _stage.Width);
        draw(surface.Canvas);
        return surface.Snapshot();
    }

    /// <summary>
    /// Filling the stage cancels the halved scale, so a layer's pixels match the frame's.
    /// </summary>
    static void Lay(SKCanvas c, SKImage layer) => c.DrawImage(layer, _stage, SKSamplingOptions.Default);
}
