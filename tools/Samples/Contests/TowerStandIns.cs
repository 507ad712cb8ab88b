using Tarvo.Art;

namespace Tarvo.View;

/// <summary>Builds the parts of a tower from nothing but their addresses, as in the gallery.</summary>
public static class TowerStandIns
{
    /// <summary>
    /// Only the text after the last underscore counts: "tower_0001_border" gives a border. Any
    /// other ending, or an address without an underscore, falls through to the poster.
    /// </summary>
    public static SceneObject Of(string address) =>
        address.Split('_')[^1] switch
        {
            "effect" => new TowerAir(Land.Night).Object,
            "towername" => Picture(ArtKind.TowerNamePlate, address),
            "background" => Picture(ArtKind.TowerSky, address),
            "foundation" => Picture(ArtKind.TowerFoundation, address),
            "border" => Picture(ArtKind.TowerBorder, address),
            _ => Picture(ArtKind.TowerPoster, address),
        };

    /// <summary>
    /// The sticker takes its size from the kind of art, and the painted image is disposed after
    /// each draw.
    /// </summary>
    static SceneObject Picture(ArtKind kind, string address)
    {
        var size = ArtWork.SizeOf(kind);
        return new Sticker(
            (kind, address),
            (c, r) =>
            {
                using var image = ArtWork.Paint(kind, ArtSubject.Of(address) with { Land = Land.Night, Label = "星読みの塔" });
                c.DrawImage(image, r, SkiaSharp.SKSamplingOptions.Default);
            },
            0
        ).Sized(size.Width, size.Height);
    }
}
