/*
 * Maps each kind of picture to a fixed size and a painting method, and runs that method on a fresh
 * canvas. Callers give either a finished ArtSubject or just a name, which ArtSubject.Of turns into
 * one; both ways end in the same Paint. ToPng paints, encodes and disposes of the image, while
 * Paint hands the image over to its caller. The table is the only state and is just read after it
 * has been built. A new ArtKind needs an entry in it, or SizeOf and Paint throw a
 * KeyNotFoundException.
 */
namespace Tarvo.Art;

/// <summary>Paints every still picture of the game. The same kind and subject always give the same picture.</summary>
public static class ArtWork
{
    /// <summary>
    /// Gets a rectangle that starts at 0, 0 and has the full size of the kind. Painters take their
    /// measures from it, so most sizes inside a picture follow from the table below.
    /// </summary>
    delegate void Painter(SKCanvas c, SKRect r, ArtSubject who);

    /// <summary>
    /// Size and painter stand together because many painters use fixed offsets and letter sizes
    /// that suit only about this size. If you change a size here, check the painter's numbers too.
    /// One painter can serve several sizes when it works with fractions of the width, as the seals
    /// do: .43 of the width is 220 at 512 and 110 at 256.
    /// </summary>
    static readonly Dictionary<ArtKind, (int Width, int Height, Painter Paint)> _painters = new()
    {
        [ArtKind.UnitIcon] = (256, 256, Portraits.Icon),
        [ArtKind.UnitItem] = (256, 256, Portraits.Item),
        [ArtKind.UnitFace] = (256, 256, Portraits.Face),
        [ArtKind.UnitFaceAce] = (256, 256, Portraits.AceFace),
        [ArtKind.UnitCutIn] = (1920, 640, Portraits.CutIn),
        [ArtKind.UnitCutInMirrored] = (1920, 640, Portraits.MirroredCutIn),
        [ArtKind.LimitBreakCutIn] = (1920, 640, Portraits.LimitBreak),
        [ArtKind.AbilityCutIn] = (960, 160, Boards.AbilityName),
        [ArtKind.EnemyIcon] = (256, 256, Portraits.EnemyIcon),
        [ArtKind.EnemyFigure] = (400, 400, Portraits.Beast),
        [ArtKind.EnemyThumbnail] = (400, 240, Portraits.EnemyThumbnail),

        [ArtKind.SealFront] = (512, 512, (c, r, who) => Seals.Draw(c, r.MidX, r.MidY, r.Width * .43f, who)),
        [ArtKind.SealBack] = (512, 512, (c, r, who) => Seals.DrawBack(c, r.MidX, r.MidY, r.Width * .43f, who)),
        [ArtKind.SealThumbnail] = (256, 256, (c, r, who) => Seals.Draw(c, r.MidX, r.MidY, r.Width * .43f, who)),
        [ArtKind.SealFrame] = (512, 512, Ornaments.SealFrame),

        [ArtKind.Item] = (256, 256, Ornaments.Item),
        [ArtKind.ItemPlain] = (256, 256, Ornaments.PlainItem),
        [ArtKind.ItemLocked] = (256, 256, Ornaments.LockedItem),
        [ArtKind.Equipment] = (256, 256, Ornaments.Equipment),
        [ArtKind.SkillIcon] = (128, 128, Ornaments.SkillIcon),
        [ArtKind.BuffIcon] = (64, 64, Ornaments.BuffIcon),
        [ArtKind.CollectionIcon] = (160, 160, Ornaments.CollectionIcon),

        [ArtKind.Title] = (560, 96, Ornaments.Title),
        [ArtKind.IconFrame] = (256, 256, Keepsakes.IconFrame),
        [ArtKind.CardIcon] = (256, 256, Keepsakes.CardIcon),
        [ArtKind.Logo] = (640, 240, Boards.Logo),
        [ArtKind.Emblem] = (256, 256, Ornaments.Emblem),
        [ArtKind.Stamp] = (320, 320, Ornaments.Stamp),
        [ArtKind.ProfileBackground] = (1200, 675, Ornaments.ProfileBackground),
        [ArtKind.ProfileMask] = (1200, 675, Ornaments.ProfileMask),
        [ArtKind.ProfilePackage] = (1200, 675, Ornaments.ProfilePackage),
        [ArtKind.ProfileOutline] = (1200, 675, Ornaments.ProfileOutline),

        [ArtKind.Banner] = (800, 368, Boards.Banner),
        [ArtKind.GachaPoster] = (1478, 632, Posters.Poster),
        [ArtKind.GachaBanner] = (800, 368, Posters.Banner),
        [ArtKind.GachaTips] = (1280, 720, Posters.Tips),
        [ArtKind.GachaButton] = (820, 224, Boards.GachaButton),
        [ArtKind.ListTitle] = (640, 120, Boards.ListTitle),
        [ArtKind.ListButton] = (800, 240, Boards.ListButton),
        [ArtKind.WideButton] = (400, 156, Boards.WideButton),
        [ArtKind.RoundButton] = (192, 192, Boards.RoundButton),
        [ArtKind.Balloon] = (360, 120, Boards.Balloon),
        [ArtKind.SideBalloon] = (240, 100, Boards.SideBalloon),
        [ArtKind.Plate] = (640, 160, Boards.Plate),
        [ArtKind.TowerFloor] = (Towers.Width, Towers.FloorHeight, Towers.Floor),
        [ArtKind.TowerTop] = (Towers.Width, 2 * Towers.FloorHeight, Towers.Top),
        [ArtKind.TowerFoundation] = (Towers.FoundationWidth, Towers.FoundationHeight, Towers.Foundation),
        [ArtKind.TowerSky] = (1920, 1080, Towers.Sky),
        [ArtKind.TowerPoster] = (480, 820, Towers.Poster),
        [ArtKind.TowerCleared] = (720, 360, Towers.Cleared),
        [ArtKind.TowerNamePlate] = (720, 112, Towers.NamePlate),
        [ArtKind.TowerBorder] = (936, 36, Towers.Border),
        [ArtKind.Tips] = (1280, 720, Diagrams.Page),

        [ArtKind.Backdrop] = (1920, 1080, Scenes.Stage),
        [ArtKind.HomeBackdrop] = (1920, 1080, Scenes.Home),
        [ArtKind.Thumbnail] = (640, 360, Scenes.Thumbnail),
        [ArtKind.Poster] = (1280, 720, Scenes.Poster),
        [ArtKind.Still] = (1920, 1080, Scenes.Still),
    };

    /// <summary>The size at which a kind is painted.</summary>
    public static SKSizeI SizeOf(ArtKind kind) => new(_painters[kind].Width, _painters[kind].Height);

    /// <summary>
    /// Takes a name as ArtAddress.Read returns it. The numbers in it become the seed: "unit_0001"
    /// gives seed 1, and "12_3" gives 12 * 1000 + 3 = 12003.
    /// </summary>
    public static SKImage Paint(ArtKind kind, string name) => Paint(kind, ArtSubject.Of(name));

    /// <summary>
    /// The caller owns the returned image and has to dispose of it.
    /// </summary>
    public static SKImage Paint(ArtKind kind, ArtSubject who)
    {
        // Throws if the kind has no entry in the table.
        var (width, height, paint) = _painters[kind];
        // The surface starts out transparent, and whatever the painter leaves bare stays so. That
        // is why the format has premultiplied alpha: buttons, icons and plates don't fill their
        // rectangle.
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKImageInfo.PlatformColorType, SKAlphaType.Premul));
        paint(surface.Canvas, Box(0, 0, width, height), who);
        // The snapshot keeps its own hold on the pixels, so it outlives the surface that is
        // disposed of here.
        return surface.Snapshot();
    }

    /// <summary>
    /// Shares the reading of names with Paint, so both give the same picture for the same name.
    /// </summary>
    public static byte[] ToPng(ArtKind kind, string name) => ToPng(kind, ArtSubject.Of(name));

    public static byte[] ToPng(ArtKind kind, ArtSubject who)
    {
        // This image never leaves the method, so it is released once its bytes are encoded.
        using var image = Paint(kind, who);
        return ToPng(image);
    }

    /// <summary>Uses one filter and light compression, which take a third of the time for a tenth more space.</summary>
    public static byte[] ToPng(SKImage image)
    {
        // Only an image whose pixels lie in main memory lets them be peeked at. For others this is
        // null, and the image encodes itself with the general settings instead.
        using var pixels = image.PeekPixels();
        using var png = pixels?.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 4))
            ?? image.Encode(SKEncodedImageFormat.Png, 100);
        // Copies the bytes out before the encoded data is released.
        return png.ToArray();
    }
}
