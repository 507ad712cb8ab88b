/*
 * Maps each setting's word to its look: three painters, for what lies behind, for the floor and
 * for what stands in front, then a Terrain for the map and options such as light and horizon. The
 * painters are stored as delegates, so building the table paints nothing. The helpers below the
 * table are shared floor work: Plain lays a base, which OnFloor, Vanishing and Courses then cover
 * with detail.
 */
using static Tarvo.Art.Props;

namespace Tarvo.Art;

/// <summary>Landscapes and rooms by word.</summary>
static partial class Settings
{
    /// <summary>
    /// Terrains that several settings share. They have to stay above All, because static
    /// initialisers run in the order of the text and All would otherwise take nulls. A setting that
    /// differs uses with, which makes a changed copy and leaves the shared one as it is. The books
    /// are looked up only when the growth is painted.
    /// </summary>
    static readonly Terrain _grass = new(0xFFB4E2B8, 0xFF6CC47E, Paper, Tree),
        _water = new(0xFF9CDCF0, 0xFF3C9CDC, 0xFFE0B480, Wave) { Islands = Sand, Spacing = 130 },
        _streets = new(0xFFC8B8C4, 0xFF9C88A4, Crease, House) { Spacing = 150 },
        _boards = new(0xFFD8AC7C, 0xFFB07C54, Paper, static e => e.At(0, 0, .36f, () => Landmarks.All["books"].Paint(e))) { Spacing = 160 };

    /// <summary>
    /// Keys are case-sensitive. Entries are set through the indexer, so a word that is listed twice
    /// raises no error and the later entry wins.
    /// </summary>
    public static readonly Dictionary<string, Setting> All = new()
    {
        ["meadow"] = new(Hills, Lawn, Grasses, _grass),
        ["terraces"] = new(TeaRows, Lawn, Grasses, _grass),
        ["shore"] = new(Water, Beach, Shells, _water)
        {
            Usual = "lighthouse pier",
            Horizon = .44f,
            Perch = .7f,
        },
        ["cape"] = new(Headland, Lawn, Grasses, _water with { Islands = 0xFF8CD490 })
        {
            Usual = "lighthouse",
            Horizon = .5f,
            Perch = .7f,
        },
        ["sea"] = new(Water, Raft, Swell, _water) { Horizon = .44f, Perch = .8f },
        ["seabed"] = new(Reef, static e => Plain(e, 0xFFD8D8B4, 0xFF98A8A4), Kelp, _water) { Light = "deep", Cover = Cover.Canopy },
        ["woods"] = new(Trunks, Moss, Boughs, new(0xFF5CA47C, 0xFF2C6C5C, Crease, BookTree)) { Cover = Cover.Canopy },
        ["valley"] = new(CombCliffs, WaxFloor, Drips, new(0xFFFFE6A0, 0xFFE8A440, Paper, CombHeap) { Spacing = 120, Paving = CombField })
        {
            Light = "honey",
        },
        ["snow"] = new(Drifts, Snowfield, Banks, new(0xFFD0E0F6, 0xFFF6FAFF, 0xFFFFFFFF, FirOrSheep) { Spacing = 120 }),
        ["clouds"] = new(
            CloudBanks,
            CloudFloor,
            CloudPuffs,
            new(0xFFC4E4FC, 0xFF84BCF4, 0xFFFFE4EC, Sheep) { Islands = White, Spacing = 230 }
        ),
        ["edge"] = new(TornHills, Shreds, Curls, new(0xFF9C90D0, 0xFF5C54A0, White, Scrap) { Spacing = 170 })
        {
            // The words peeled, pier and lanterns in Usual are also keys of Trimmings.All, which
            // skips unknown words silently, so a rename has to be made in both tables.
            Light = "starless",
            Usual = "peeled",
        },
        ["nowhere"] = new(static _ => { }, static e => Plain(e, 0xFFD8D4EC, 0xFF403878), static _ => { }, _streets)
        {
            Light = "blank",
            Horizon = 1,
        },
        ["crags"] = new(Spires, Ring, Boulders, new(0xFFD8A488, 0xFFA06C68, Crease, static e => Rock(e, 0xFFB88878))) { Light = "ember" },
        ["market"] = new(
            Stalls,
            Paving,
            Crates,
            _streets with
            {
                Growth = LitStall,
                Spacing = 132,
                IsInRows = true,
                Litter = FallenStar,
                Paving = Square,
            }
        )
        {
            Light = "night",
            Usual = "lanterns",
        },
        ["town"] = new(Houses, Paving, StreetLamps, _streets),
        ["roofs"] = new(Skyline, Tiles, Chimney, _streets) { Light = "night", Horizon = .95f },
        ["balcony"] = new(Alley, Veranda, Blinds, _streets) { Light = "ember", Usual = "lanterns" },
        ["library"] = new(Shelves, Carpet, BookPiles, _boards) { Cover = Cover.Roof },
        ["room"] = new(Plaster, static e => Boards(e, Wood), Beams, _boards) { Cover = Cover.Roof },
        ["dojo"] = new(Screens, Mats, Beams, _boards) { Cover = Cover.Roof },
        ["tower"] = new(Arches, Dial, Pillars, _streets) { Cover = Cover.Roof, Horizon = 1 },
    };

    /// <summary>A floor with a gently rolling edge.</summary>
    static void Plain(Easel e, SKColor far, SKColor near)
    {
        // The uneven edge is filled down to Ground + 14 and the wash starts at Ground + 12 in the
        // same far colour. The overlap of 2 hides the seam.
        e.Fill(e.Below(e.Rolling(e.Ground - 4, 8, 260), e.Ground + 14), far);
        e.Wash(e.Ground + 12, Easel.Height + 2, far, near);
    }

    /// <summary>
    /// Scatters over the floor from a tenth of the way down to the bottom of the picture, at scales
    /// from .6 to 1.4. The action has to paint around (0, 0).
    /// </summary>
    static void OnFloor(Easel e, int count, Action paint) => e.Strew(count, e.Down(.1f), Easel.Height, .6f, 1.4f, paint);

    /// <summary>Lines on the floor that run towards the middle of the horizon.</summary>
    static void Vanishing(Easel e, float step, SKColor color, float thick) =>
        e.Row(step, (x, _) => e.Line(x, e.Ground, x + (x - e.Width / 2) * .9f, Easel.Height, color, thick));

    /// <summary>Lines across the floor, closer together in the distance.</summary>
    static void Courses(Easel e, int count, SKColor color, float thick)
    {
        // Both edges of the floor are left out, so count gives count - 1 lines, and none for 1 or
        // less.
        for (var i = 1; i < count; i++)
        {
            // The cast prevents an integer division, which would give 0 each time. With a count of
            // 4 the lines lie at about .13, .37 and .66 of the floor, so the gaps widen towards
            // the viewer.
            var y = e.Down(MathF.Pow((float)i / count, 1.45f));
            e.Line(0, y, e.Width, y, color, thick);
        }
    }
}
