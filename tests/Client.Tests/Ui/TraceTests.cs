using Mirel.Engine;
using SkiaSharp;
using Tarvo.Core;
using Tarvo.Kit;
using Tarvo.Shared;

namespace Tarvo.Client.Tests.Kit;

public sealed class TraceTests
{
    /// <summary>
    /// Only changed areas are redrawn, so a component that draws outside the area it reports leaves traces when it moves.
    /// </summary>
    [Fact]
    public void No_sample_of_the_gallery_leaves_traces()
    {
        Samples.Gather();
        var traces = new List<string>();
        foreach (var name in Samples.Names)
            if (LeavesTraces(name))
                traces.Add(name);
        Assert.Empty(traces);
    }

    static bool LeavesTraces(string name)
    {
        const int width = 640;
        const int height = 360;
        using var game = new HeadlessGame(width, height);
        ClientStart.Prepare();
        AddressableLoader.I = PaintedAssets.Shared;
        SceneSkeleton.BuildEmpty(game.Stage.Scenes.Active);
        Samples.Find(name)!.Copy(game.Stage.Scenes.Find("UICanvas"));
        using var kept = new SKBitmap(width, height);
        using var window = new SKCanvas(kept);
        for (var i = 0; i < 24; i++)
        {
            game.Step();
            game.Stage.Redraw(window, width, height, isBlank: i == 0, isHurried: false);
        }
        using var whole = game.Picture();
        if (CountApart(whole, kept, Faint) == 0 && CountApart(whole, kept, Invisible) <= FewPixels)
            return false;
        Save(whole, $"traces-{name}-whole");
        Save(kept, $"traces-{name}-kept");
        return true;
    }

    static void Save(SKBitmap picture, string name)
    {
        if (Environment.GetEnvironmentVariable("PICTURES") is not { Length: > 0 } folder)
            return;
        using var file = picture.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(Path.Combine(Directory.CreateDirectory(folder).FullName, name + ".png"), file.ToArray());
    }

    /// <summary>Downscaled pictures are rounded slightly differently where a redrawn area begins inside them.</summary>
    const int Invisible = 16;

    /// <summary>A round corner at the edge of a redrawn area is antialiased differently: faintly, and in a few pixels.</summary>
    const int Faint = 64;

    const int FewPixels = 24;

    /// <summary>Counts the pixels that differ by more than this in any channel.</summary>
    static int CountApart(SKBitmap first, SKBitmap second, int by)
    {
        ReadOnlySpan<byte> a = first.GetPixelSpan();
        ReadOnlySpan<byte> b = second.GetPixelSpan();
        var count = 0;
        for (var i = 0; i < a.Length; i++)
            if (Math.Abs(a[i] - b[i]) > by)
                (count, i) = (count + 1, i | 3);
        return count;
    }
}
