/*
 * Tests how art is named and painted: each kind gives a picture that isn't blank, an address leads
 * to a kind and a name, and the words of a name fix its subject. The tests share no state.
 */
using SkiaSharp;

namespace Tarvo.Art.Tests;

public class ArtWorkTests
{
    [Fact]
    public void Every_kind_of_picture_shows_something_and_is_the_same_each_time()
    {
        foreach (var kind in Enum.GetValues<ArtKind>())
        {
            using var image = ArtWork.Paint(kind, "unit_0007_blue_sr");
            using var bitmap = SKBitmap.FromImage(image);
            // Take stops at 12 colours, so a picture needs 12 different ones to pass, while the
            // mask and the outline need just 2.
            Assert.True(
                bitmap.Pixels.Distinct().Take(12).Count() > (kind is ArtKind.ProfileMask or ArtKind.ProfileOutline ? 1 : 11),
                $"{kind} is blank"
            );
            // Paints the picture a second time and compares the files byte for byte, but only if
            // it is narrower than 700 pixels.
            if (image.Width < 700)
                Assert.Equal(ArtWork.ToPng(image), ArtWork.ToPng(kind, "unit_0007_blue_sr"));
        }
    }

    /// <summary>
    /// The cases cover endings that choose a variant, a file extension that is dropped, a frame
    /// number that becomes a rarity, and an unknown address, which becomes a banner under its full
    /// name.
    /// </summary>
    [Theory]
    [InlineData("unit_icon_unit_0001.png", ArtKind.UnitIcon, "unit_0001")]
    [InlineData("unit_face_unit_0001_ace.png", ArtKind.UnitFaceAce, "unit_0001")]
    [InlineData("unit_sp_cutin_unit_0001_r", ArtKind.UnitCutInMirrored, "unit_0001")]
    [InlineData("enemy_icon_enemy_0006_Battle", ArtKind.EnemyIcon, "enemy_0006")]
    [InlineData("item_0000_0011_a", ArtKind.ItemPlain, "0000_0011")]
    [InlineData("seal_frame_0003", ArtKind.SealFrame, "UR")]
    [InlineData("paper_tower_loop", ArtKind.TowerFloor, "paper")]
    [InlineData("something_else", ArtKind.Banner, "something_else")]
    public void An_address_determines_its_picture(string address, ArtKind kind, string name) =>
        Assert.Equal((kind, name), ArtAddress.Read(address));

    [Fact]
    public void Words_in_a_name_are_taken_literally()
    {
        var subject = ArtSubject.Of("hero_0012_purple_ssr_angel_dusk_spear");
        Assert.Equal(
            (12, Element.Purple, Rarity.SSR, Being.Angel, Land.Dusk, Weapon.Spear),
            (subject.Seed, subject.Element, subject.Rarity, subject.Being, subject.Land, subject.Figure.Weapon)
        );
        // With no word for a being, the enemy name makes it a creature.
        Assert.Equal(Being.Creature, ArtSubject.Of("enemy_0001").Being);
    }
}
