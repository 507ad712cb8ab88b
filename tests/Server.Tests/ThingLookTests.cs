/*
 * Checks the looks of seals, logos, icons and tips for duplicates and for words the painter
 * doesn't know. Some tests read the static lists, others take their rows from TestWorld.
 */
using Tarvo.Art;
using Tarvo.Data.Master;
using Tarvo.Server.Content;
using Tarvo.Server.Files;

namespace Tarvo.Server.Tests;

/// <summary>Looks are written in words, so the compiler doesn't notice a misspelt or a copied one.</summary>
public class ThingLookTests
{
    [Fact]
    public void Every_seal_of_a_theme_has_a_motif_of_its_own_and_a_known_look()
    {
        var themed = Stickers.Volumes.SelectMany(volume => volume.Themes).SelectMany(theme => theme.Stickers);
        // The first word of a look is its motif; the rest describes the figure.
        Assert.Distinct(themed.Select(sticker => sticker.Look.Split(' ')[0]));
        Assert.All(Stickers.All.Where(sticker => sticker.Look.Length > 0).Select(sticker => sticker.Look.Split(' ')), words =>
        {
            Assert.Contains(words[0], Motifs.Words);
            // The number and the element are arbitrary, as only the words are checked.
            Assert.Empty(new Figure(1, Element.Red) { Look = string.Join(' ', words[1..]) }.UnknownWords);
        });
    }

    [Fact]
    public void No_two_fairs_or_gachas_wear_the_same_livery_and_each_can_be_painted()
    {
        string[] liveries = [.. Fairs.All.Select(fair => fair.Livery), .. Lotteries.All.Select(lottery => lottery.Livery)];
        Assert.Distinct(liveries);
        // Painting is the check: a livery that can't be painted throws. The picture itself is
        // discarded.
        Assert.All(liveries.Concat(Wardrobe.Logos.Select(logo => logo.Livery)), livery =>
            ArtWork.Paint(ArtKind.Logo, Subjects.Logo("名前", livery)).Dispose()
        );
    }

    [Fact]
    public void No_two_buffs_share_an_icon()
    {
        var (services, world) = TestWorld.Create();
        using var _ = services;
        var icons = world.Rows<BuffMaster>().Select(buff => ArtSubject.Of(buff.IconName));
        // Compares what is drawn, since different icon names could still give the same picture.
        Assert.Distinct(icons.Select(icon => (icon.Sign, icon.Trend, icon.Bad)));
    }

    [Fact]
    public void Every_tip_has_a_diagram_that_can_be_painted()
    {
        var (services, world) = TestWorld.Create();
        using var _ = services;
        var pages = world
            .Rows<TipsMaster>()
            .Select(tip => new Advice(tip.Content, HintContent.DiagramOf(tip)))
            .Concat(Enum.GetValues<EventMaster.EVENT_TYPE>().SelectMany(HintContent.OfFair));
        // Tips and the advice for fairs may share a diagram, so each is painted only once.
        Assert.All(pages.DistinctBy(page => page.Diagram), page => ArtWork.Paint(ArtKind.Tips, Subjects.Of(page)).Dispose());
    }
}
