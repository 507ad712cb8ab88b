/*
 * Paints the icons of units in rows of sprites, each made on first use and then kept. Most getters
 * take a position in a row and throw an ArgumentOutOfRangeException with their own message when it
 * is outside. Elements are looked up by enum value instead, and the frame is chosen by a flag.
 * Evolution labels, pedestals and rank labels read their colours from the same array, so one grade
 * looks alike in all three.
 */
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.Data.Container;

/// <summary>The icons of units: element, weapon, position, rank and bond.</summary>
public sealed class UnitShareAssets
{
    const int Size = 64;
    static readonly string[] _places = ["前", "中", "後"];
    /// <summary>
    /// Grades count up from D at 0 to S at 4, in step with _gradeHues.
    /// </summary>
    static readonly string[] _grades = ["D", "C", "B", "A", "S"];
    static readonly SKColor[] _gradeHues = [Palette.Haze, Palette.Mint, Element.Blue.Hue(), Palette.Coral, Palette.Gold];
    static readonly string[] _categories = ["頭", "天", "魔", "守", "次", "助"];

    /// <summary>
    /// The position in this array, not the value of the enum, is the index into _attributeIcons, so
    /// gaps between the values do no harm.
    /// </summary>
    readonly UnitEnum.ELEMENT[] _elements = System.Enum.GetValues<UnitEnum.ELEMENT>();
    readonly SpriteRow _attributeIcons;
    readonly SpriteRow _weaponIcon = new(5, Size, Size, (c, r, i) => Weapon(c, r, (Weapon)i));
    readonly SpriteRow _positionIcon = new(3, Size, Size, (c, r, i) => c.Letter(r, PlaceHue(i), _places[i]));
    readonly SpriteRow _sortPositionImage = new(3, 160, 56, (c, r, i) =>
        c.Plate(r, _places[i] + "衛", PlaceHue(i), PlaceHue(i).Deep(.15f))
    );
    /// <summary>
    /// Up to five stars the cap of 38 holds. Beyond that 200 / (i + 1) is smaller, so that the row
    /// still fits: 33.3 for six stars, 20 for ten.
    /// </summary>
    readonly SpriteRow _starImage = new(10, 240, 48, (c, r, i) => c.Stars(r.MidX, r.MidY, i + 1, i + 1, Math.Min(38, 200f / (i + 1))));
    readonly SpriteRow _evolutionLabel = new(5, 160, 56, (c, r, i) => c.Plate(r, $"進化 {_grades[i]}", GradeHue(i), GradeHue(i).Deep(.2f)));
    readonly SpriteRow _pedestalImage = new(5, 360, 120, (c, r, i) => Pedestal(c, r, GradeHue(i)));
    readonly SpriteRow _categoryImage = new(6, Size, Size, (c, r, i) => c.Letter(r, ((Element)(1 + i)).Hue(), _categories[i]));
    readonly SpriteRow _rankLabelIcon = new(5, 160, 160, (c, r, i) => c.Letter(r, GradeHue(i), _grades[i]));
    readonly SpriteRow _unitFrameImage = new(2, 256, 256, (c, r, i) => Frame(c, r, i == 1));
    /// <summary>
    /// Levels 0 to 50, and the index is the number written on the heart.
    /// </summary>
    readonly SpriteRow _bondIconImage = new(51, 256, 256, Bond);

    /// <summary>
    /// The row is made here because a field initialiser can't read _elements, another field of the
    /// instance, which gives both the count and the value to paint.
    /// </summary>
    public UnitShareAssets() => _attributeIcons = new(_elements.Length, Size, Size, (c, r, i) => Attribute(c, r, _elements[i]));

    /// <summary>Returns null, and logs an error, for a value that isn't a single element.</summary>
    public Sprite? GetAttributeIcon(UnitEnum.ELEMENT element)
    {
        // All and None are values of the enum, so they are found and have icons too. Only a value
        // that the enum doesn't define gives -1 and goes on to the error.
        if (Array.IndexOf(_elements, element) is >= 0 and var index)
            return _attributeIcons[index];
        Log.Error($"<color=\"yellow\">{element} に紐づくattributeIconが存在しません</color>");
        return null;
    }

    public Sprite GetWeaponIcon(int index) => _weaponIcon.Need(index, "Non Existent Weapon Index");

    public Sprite GetPositionIcon(int index) => _positionIcon.Need(index, "Non Existent Position Index");

    public Sprite GetSortPositionImage(int index) => _sortPositionImage.Need(index, "Non Existent Sort Position Index");

    /// <summary>Index 0 has one star.</summary>
    public Sprite GetStarImage(int index) => _starImage.Need(index, "Non Existent Star Index");

    public Sprite GetEvolutionLabel(int index) => _evolutionLabel.Need(index, "Non Existent Star Index");

    public Sprite GetPedestalImage(int grade) => _pedestalImage.Need(grade, "Non Existent Star Index");

    public Sprite GetCategoryIcon(int index) => _categoryImage.Need(index, "Non Existent Star Index");

    public Sprite GetRankLabelIcon(int grade) => _rankLabelIcon.Need(grade, "Non Existent Star Index");

    public Sprite GetBondIconImage(int level) => _bondIconImage.Need(level, "Non Existent Bond Index");

    /// <param name="bondMax">Whether the bond is deep enough to be shown by the frame.</param>
    public Sprite GetUnitFrameImage(bool bondMax) => _unitFrameImage[bondMax ? 1 : 0];

    static SKColor GradeHue(int grade) => _gradeHues[grade];

    static SKColor PlaceHue(int place) =>
        place switch
        {
            0 => Palette.Coral,
            1 => Palette.GoldDeep,
            _ => Element.Blue.Hue(),
        };

    /// <summary>
    /// All and None get a letter instead of a mark. The rest pass through ToArt, which matches the
    /// two enums by name and gives Element.None for a name that the other lacks.
    /// </summary>
    static void Attribute(SKCanvas c, SKRect r, UnitEnum.ELEMENT element)
    {
        if (element == UnitEnum.ELEMENT.All)
            c.Letter(r, Palette.Dusk, "全");
        else if (element == UnitEnum.ELEMENT.None)
            c.Letter(r, Palette.Haze, "無");
        else
            c.Mark(element.ToArt(), r.MidX, r.MidY, r.Width * .4f);
    }

    static void Weapon(SKCanvas c, SKRect r, Weapon weapon)
    {
        // On a disc, like the elements: a thin weapon alone is hard to see beside a figure.
        c.Sticker(Shape.Circle(r.MidX, r.MidY, r.Width * .42f), Ink.Fill(Palette.Dusk), r.Width * .05f, 1);
        var arm = Items.Arm(new Cutout(), weapon, Palette.Coral);
        var bounds = arm.Bounds;
        // Fits the longer side to .8 of the box, 51.2 of 64, so that long and short weapons fill
        // the disc alike.
        var scale = r.Height * .8f / Math.Max(bounds.Width, bounds.Height);
        c.Save();
        c.RotateDegrees(35, r.MidX, r.MidY);
        // Subtracting the scaled middle of the bounds puts the weapon's own middle on the point
        // about which the canvas is turned, so the turn doesn't push it off the disc.
        arm.Draw(c, r.MidX - bounds.MidX * scale, r.MidY - bounds.MidY * scale, scale, rim: 12);
        c.Restore();
    }

    static void Pedestal(SKCanvas c, SKRect r, SKColor hue)
    {
        // Drawn first and 12 lower, so that only its bottom edge shows under the next oval, as the
        // side of the pedestal. It ends at 112.8 of 120, so a larger shift could be cut off.
        c.DrawOval(r.MidX, r.MidY + 12, r.Width * .46f, r.Height * .34f, Ink.Fill(hue.Deep(.35f)));
        c.DrawOval(r.MidX, r.MidY, r.Width * .46f, r.Height * .34f, Ink.Down(r, hue.Light(.3f), hue));
        c.DrawOval(r.MidX, r.MidY, r.Width * .36f, r.Height * .25f, Ink.Line(SKColors.White.Fade(.7f), 4));
    }

    static void Frame(SKCanvas c, SKRect r, bool isDeep)
    {
        // Taking the inner shape out of the outer one leaves a band 14 wide, from 12 to 26 inside
        // the box, with an open middle for the picture of the unit.
        using var ring = Shape.Round(r.Grow(-12), 42).Op(Shape.Round(r.Grow(-26), 30), SKPathOp.Difference)!;
        c.Sticker(ring, Ink.Across(r, isDeep ? Rarity.UR.Foil() : [Palette.Paper, Palette.Crease]), 5, 3);
        if (isDeep)
            c.DrawPath(Shape.Svg(Sign.Heart).At(r.MidX, r.Top + 22, 1.1f), Ink.Fill(Palette.Coral));
    }

    static void Bond(SKCanvas c, SKRect r, int level)
    {
        var heart = Shape.Svg(Sign.Heart).At(r.MidX, r.MidY, r.Width / 42);
        // At level 0 the coral runs into grey haze; from level 1 on it runs into deep coral.
        c.Sticker(heart, Ink.Down(r, Palette.Coral.Light(.2f), level == 0 ? Palette.Haze : Palette.CoralDeep), r.Width * .06f, 2);
        c.Text($"{level}", r.MidX, r.MidY, r.Height * .38f, SKColors.White, SKTextAlign.Center, Palette.WineDeep);
    }
}
