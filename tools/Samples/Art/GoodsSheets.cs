/*
 * Registers the sheets of seals, icons, tips, stamps, titles and banners. The properties are
 * queries that turn rows of the shared world into a kind of picture, its subject and a caption,
 * and Add paints one such triple per cell. The queries are handed over as functions, so AddSamples
 * itself reads no rows; they run when a sheet is shown, and again for each sheet that uses them.
 */
using SkiaSharp;
using Tarvo.Art;
using Tarvo.Server.Content;
using Tarvo.Server.Files;
using Tarvo.Shared;
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;

namespace Tarvo.Kit;

/// <summary>All seals, icons, tips and banners of the server's world side by side, as an illustrator checks them.</summary>
sealed class GoodsSheets : ISampleSource
{
    static GameWorld World => WholeWorld.World;

    public void AddSamples()
    {
        Add("motifs", 15, () => Motifs.Words.Select(word => (ArtKind.ItemPlain, ArtSubject.Of("gem") with { Motif = word }, word)));
        Add("seals-all", 15, () => Seals);
        // The pages hold the seals 0 to 35, 36 to 71 and 72 to 125. The last one takes 54, and
        // seals after that appear only in "seals-all".
        foreach (var (page, name) in new[] { "seals-1", "seals-2", "seals-3" }.Index())
            Add(name, 9, () => Seals.Skip(page * 36).Take(page == 2 ? 54 : 36));
        Samples.Add("seal-halo", static () => Ui.Layer("Halo", new TurningSeal("seal_front_0012_ur", "seal_back_0012_ur", Rarity.UR)));
        // Of a kind with more than ten items only every 14th is shown, four at most: 30 items give
        // the numbers 0, 14 and 28, while a kind of ten is shown whole.
        Add("icons-items", 14, () => Things);
        Add("icons-effects", 14, () => Effects);
        // Even pages go to the first sheet and odd ones to the second, so both need the same order
        // from Pages.
        foreach (var (part, name) in new[] { "tips-1", "tips-2" }.Index())
            Add(name, 6, () => Pages.Where((_, i) => i % 2 == part).Select(page => (ArtKind.Tips, Subjects.Of(page), "")));
        Add("banners", 5, () => Banners);
        Add("stamps", 8, () => World.Rows<StampMaster>().Select(stamp => (ArtKind.Stamp, GoodsArtwork.SubjectOf(stamp, World), "")));
        Add("titles", 3, () => World.Rows<TitleMaster>().Select(title => (ArtKind.Title, GoodsArtwork.SubjectOf(title), "")));
        Add("icons-signs", 16, () => Signs);
    }

    static IEnumerable<(ArtKind, ArtSubject, string)> Seals =>
        World
            .Rows<SealMaster>()
            .Select(seal => (ArtKind.SealThumbnail, Subjects.Of(seal, World.Find<UnitMaster>(seal.UnitCode)), seal.Name));

    /// <summary>Some items of the kinds that every hero or seal has, and all others.</summary>
    static IEnumerable<(ArtKind, ArtSubject, string)> Things =>
        World
            .Rows<ItemMaster>()
            .GroupBy(item => item.Kind)
            .Where(kind => kind.Key is not (Kind.Unit or Kind.Seal))
            .SelectMany(kind => kind.Count() > 10 ? kind.Where((_, i) => i % 14 == 0).Take(4) : kind)
            .Select(item => (GoodsArtwork.PicturesOf(item).Framed, GoodsArtwork.SubjectOf(item, World), item.Name));

    /// <summary>
    /// DistinctBy covers only the abilities, not the buffs before them. Of several abilities with
    /// the same sign and trend the first stays and gives the caption, and active ones come before
    /// passive ones.
    /// </summary>
    static IEnumerable<(ArtKind, ArtSubject, string)> Effects =>
        World
            .Rows<BuffMaster>()
            .Select(buff => (ArtKind.BuffIcon, ArtSubject.Of(buff.IconName), buff.Name))
            .Concat(
                World
                    .Rows<ActiveAbilityMaster>()
                    .Select(ability => (ability.IconName, ability.Name))
                    .Concat(World.Rows<PassiveAbilityMaster>().Select(ability => (ability.IconName, ability.Name)))
                    .Select(ability => (Kind: ArtKind.SkillIcon, Who: ArtSubject.Of(ability.IconName), ability.Name))
                    .DistinctBy(icon => (icon.Who.Sign, icon.Who.Trend))
            );

    /// <summary>
    /// Reflection lists the public fields, so a new sign shows up by itself. Each must be a static
    /// string, or GetValue(null) or the cast fails.
    /// </summary>
    static IEnumerable<(ArtKind, ArtSubject, string)> Signs =>
        from sign in typeof(Sign).GetFields()
        select (ArtKind.SkillIcon, ArtSubject.Of("blue") with { Sign = (string)sign.GetValue(null)! }, sign.Name);

    static IEnumerable<Advice> Pages =>
        World
            .Rows<TipsMaster>()
            .Select(tip => new Advice(tip.Content, HintContent.DiagramOf(tip)))
            .Concat(Fairs.All.SelectMany(HintContent.OfFair))
            .Distinct();

    /// <summary>
    /// The first five lotteries appear twice, once as a banner and once as a poster. Empty names
    /// leave these cells without captions.
    /// </summary>
    static IEnumerable<(ArtKind, ArtSubject, string)> Banners =>
        [
            .. Lotteries.All.Select(lottery => (ArtKind.GachaBanner, GachaBills.Of(World, lottery), "")),
            .. Fairs.All.Select(fair => (ArtKind.Banner, EventArtwork.HostOf(World, fair.Code), "")),
            .. Fairs.All.Select(fair => (ArtKind.Logo, Subjects.Logo(fair.Name, fair.Livery), "")),
            .. Lotteries.All.Take(5).Select(lottery => (ArtKind.GachaPoster, GachaBills.Of(World, lottery), "")),
        ];

    static void Add(string name, int columns, Func<IEnumerable<(ArtKind Kind, ArtSubject Who, string Name)>> all) =>
        Sheet.Add(
            name,
            () => [.. all()],
            columns,
            (SKCanvas c, SKRect r, (ArtKind Kind, ArtSubject Who, string Name) one) =>
            {
                using var picture = ArtWork.Paint(one.Kind, one.Who);
                // A caption takes 18 units from the bottom of the cell; without one the picture
                // may use the full height.
                var room = r with { Bottom = r.Bottom - (one.Name.Length > 0 ? 18 : 0) };
                c.DrawImage(
                    picture,
                    room.Grow(-2).AspectFit(picture.Info.Size),
                    new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)
                );
                if (one.Name.Length > 0)
                    c.Text(one.Name, r.MidX, r.Bottom - 12, 16, Palette.Plum, SKTextAlign.Center, max: r.Width - 6);
            }
        );
}
