using Tarvo.Art;

namespace Tarvo.Data.Container;

/// <summary>The labels of the seal volumes, which count from 1.</summary>
public sealed class SealVolumeAssets(IReadOnlyList<Sprite> sealVolumeSprites)
{
    public SealVolumeAssets()
        : this(new SpriteRow(20, 160, 64, static (c, r, i) => c.Plate(r, $"第{i + 1}弾", Palette.Coral, Palette.CoralDeep))) { }

    public Sprite? GetVolumeSprite(int volume) => sealVolumeSprites.ElementAtOrDefault(volume - 1);
}
