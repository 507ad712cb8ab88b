/*
 * Lists the pictures and templates of units, enemies and seals in an asset book, with one loop
 * over the master table of each. A loop first turns its row into an ArtSubject and then hands that
 * subject, or a changed copy of it, to the calls that follow, so that a figure, its icons and its
 * cut-ins show the same being. Asset names come from the master rows or are built here from an
 * enemy's AssetName.
 */
using Tarvo.Art;
using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>Units, enemies and seals: figures, faces, icons and cut-ins.</summary>
sealed class CharacterArtwork : IArtwork
{
    public void List(AssetBook book, GameWorld world)
    {
        foreach (var unit in world.Rows<UnitMaster>())
        {
            var who = Subjects.Of(unit);
            book.Template("UnitSD", unit.SDName, "figure", who.Arguments());
            book.Template("UnitSD", unit.BattleSDName, "figure", who.Arguments());
            book.Picture("UnitIcon", unit.IconName, ArtKind.UnitIcon, who);
            foreach (var form in unit.Variations)
            {
                // Any form but ORIGINAL counts as awakened. A unit with ORIGINAL and one other
                // form gets two faces, two ace faces, two cut-ins and one mirrored cut-in.
                var inForm = who with { Awakened = form != UnitEnum.VARIATION.ORIGINAL };
                book.Picture("FaceIcon", unit.GetFaceName(form), ArtKind.UnitFace, inForm);
                book.Picture("FaceIcon", unit.GetFaceName(form) + "_ace", ArtKind.UnitFaceAce, inForm);
                book.Picture("SpecialCutInUnit", unit.GetSpecialCutinName(isRight: false, form), ArtKind.UnitCutIn, inForm);
                // Clients mirror all others themselves.
                if (inForm.Awakened)
                    book.Picture("SpecialCutInUnit", unit.GetSpecialCutinName(isRight: true, form), ArtKind.UnitCutInMirrored, inForm);
            }

            book.Picture("LimitBreakCutin", unit.LimitBreakCutinName, ArtKind.LimitBreakCutIn, who);
        }

        foreach (var enemy in world.Rows<EnemyUnitMaster>())
        {
            var who = Subjects.Of(enemy);
            book.Template("EnemySD", $"enemy_sd_{enemy.AssetName}_Control", "figure", who.Arguments());
            book.Template("EnemySD", $"enemy_sd_{enemy.AssetName}_Battle", "figure", who.Arguments());
            book.Picture("EnemyIcon", $"enemy_icon_{enemy.AssetName}_Battle", ArtKind.EnemyIcon, who);
            book.Picture("EnemyIcon", $"enemy_thumbnail_{enemy.AssetName}_Battle", ArtKind.EnemyThumbnail, who);
            book.Picture("EnemyIcon", enemy.PortraitName, ArtKind.EnemyThumbnail, who);
            // The last character of AssetName picks the effect: wolf_b leads to
            // enemy_repulse_effect_AOB_0001_b. An empty name would throw here.
            book.Template("RepulseEffect", "enemy_repulse_effect_AOB_0001_" + enemy.AssetName[^1], "effect", new { name = "repulse" });
        }

        foreach (var seal in world.Rows<SealMaster>())
        {
            // Find gives null for a code without a row, so a seal may reach Subjects.Of without a
            // unit.
            var who = Subjects.Of(seal, world.Find<UnitMaster>(seal.UnitCode));
            book.Picture("Seal2D", seal.FrontName, ArtKind.SealFront, who);
            // The sort order replaces the seed, so the back depends on the seal's place in the
            // order.
            book.Picture("Seal2D", seal.BackName, ArtKind.SealBack, who with { Seed = seal.SortOrder });
            book.Picture("Seal2D", seal.ThumbnailName, ArtKind.SealThumbnail, who);
            // Seed and element are fixed, so only rarity varies: seals that share a frame name
            // must share their rarity too.
            book.Picture("Seal2D", seal.RarityFrame, ArtKind.SealFrame, new ArtSubject(1, Element.None, who.Rarity));
            // The model names its two faces instead of containing them, so these names must stay
            // equal to those listed under Seal2D above.
            book.Template(
                "Seal3D",
                seal.ThreeDName,
                "seal",
                new
                {
                    front = seal.FrontName,
                    back = seal.BackName,
                    rarity = who.Rarity.ToString(),
                }
            );
            book.Template("Seal3D", seal.FrontBGName, "seal_ground", new { seed = who.Seed, element = who.Element.ToString() });
        }
    }
}
