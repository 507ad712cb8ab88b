/*
 * Registers sheets of landscapes: whole countries, the spots of their quests, maps, and the single
 * words a land is described with. Chapters, side stories and fairs are first brought into one
 * shape, Country, so that the same code can draw them all. Add paints one landscape per cell,
 * while Map paints a country with its quests along a shared road.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Server.Content;
using Tarvo.Shared;

namespace Tarvo.Kit;

/// <summary>All places of the server's world side by side, and all words that they can be made of.</summary>
sealed class LandSheets : ISampleSource
{
    /// <summary>
    /// The first point lies left of the stage, so the road enters from outside the picture; quests
    /// stand only on the bends after it.
    /// </summary>
    static readonly SKPoint[] _road = [new(-60, 850), .. QuestMapLayout.Bends];

    sealed record Country(string Name, string Land, Chapters.Quest[] Quests)
    {
        /// <summary>
        /// A spot is described by its country's words followed by the quest's own look.
        /// </summary>
        public IEnumerable<(string Name, string Land)> Spots => Quests.Select(quest => (quest.Title, $"{Land} {quest.Look}"));
    }

    public void AddSamples()
    {
        Country[] main = [.. Chapters.All.Select(static c => new Country(c.Title, c.Land, c.Quests))];
        Country[] others =
        [
            .. SideStories.All.SelectMany(static story => story.Chapters).Select(static c => new Country(c.Title, c.Land, c.Quests)),
            .. Fairs.All.Select(static f => new Country(f.Name, f.Land, [.. f.Stages.SelectMany(static stage => stage.Quests)])),
        ];
        Country[] all = [.. main, .. others];
        Add("lands", [.. all.Select(static c => (c.Name, c.Land)), .. Wardrobe.Rooms], 5);
        Add("lands-main", main.SelectMany(static c => c.Spots), 7);
        Add("lands-side", others.SelectMany(static c => c.Spots), 7);
        Sheet.Add("lands-maps", [.. all.Where(static c => c.Quests.Length > 0)], 4, Map);

        var words = Land.Vocabulary;
        Add("land-settings", words.Settings.Select(static word => (word, word)), 5);
        // Lights and trimmings are set into a fixed scene, such as "cape" or "shore dusk", while
        // the caption shows only the word itself.
        Add("land-lights", words.Lights.Select(static word => (word, "cape " + word)), 4);
        Add("land-landmarks", words.Landmarks.Select(static word => (word, word)), 9);
        Add("land-trimmings", words.Trimmings.Select(static word => (word, "shore dusk " + word)), 6);
    }

    static void Add(string name, IEnumerable<(string Name, string Land)> places, int columns) =>
        Sheet.Add(name, [.. places], columns, static (c, r, place) =>
        {
            Landscapes.Draw(c, r.Grow(-3), place.Land, Lot.Pick(0, place.Name, 99), .3f, .62f);
            Caption(c, r, place.Name);
        });

    static void Map(SKCanvas c, SKRect r, Country country)
    {
        var (stage, box) = (SKRect.Create(1920, 1080), r.Grow(-3));
        c.Save();
        // The clip is set while the canvas still has the sheet's coordinates; after the scaling
        // below, the same box would mean another area.
        c.ClipRect(box);
        c.Translate(box.Left, box.Top);
        c.Scale(box.Width / stage.Width, box.Height / stage.Height);
        Landscapes.Map(
            c,
            stage,
            country.Land,
            1,
            _road,
            country.Spots.Select(static spot => new Land(spot.Land)).Zip(Stops(country.Quests.Length))
        );
        // Restoring first keeps the caption out of the map's scale and clip.
        c.Restore();
        Caption(c, r, country.Name);
    }

    /// <summary>
    /// Spreads the quests from the first bend to the last by whole-number division. With a road of
    /// 11 points, four quests stand at the points 1, 4, 7 and 10.
    /// </summary>
    static IEnumerable<SKPoint> Stops(int count) => Enumerable.Range(0, count).Select(i => _road[1 + i * (_road.Length - 2) / (count - 1)]);

    static void Caption(SKCanvas c, SKRect r, string name) =>
        c.Text(name, r.MidX, r.Bottom - 18, 20, Palette.White, SKTextAlign.Center, Palette.Night, max: r.Width - 8);
}
