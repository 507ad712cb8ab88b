/*
 * Lists the artwork of the gachas: what each lottery shows, the introductions of recommended
 * items, the draw buttons, and the presentation of each grade. AddLottery and AddGrade handle one
 * lottery or grade each. The box and the fireworks exist in two looks, a usual and a special one,
 * and AddFireworks writes the fireworks' settings as a JSON document that refers to templates by
 * name.
 */
using System.Text.Json;
using Tarvo.Art;
using Tarvo.Server.Content;

namespace Tarvo.Server.Files;

/// <summary>The gachas' posters, buttons and films, and the presentations of their draws.</summary>
sealed class GachaArtwork : IArtwork
{
    public void List(AssetBook book, GameWorld world)
    {
        foreach (var lottery in Lotteries.All)
            AddLottery(book, world, lottery);
        foreach (var item in world.Rows<GachaItemMaster>().Where(item => item.RecommendAssetName.Length > 0))
        {
            // The path runs from the first reward to its item and on to the unit, so an item with
            // a recommendation must have a unit as its first reward.
            var hero = Subjects.Of(world.Get<UnitMaster>(world.Get<ItemMaster>(item.Rewards[0].ItemCode).KindCode));
            // The prefix of the asset name alone decides between a film and a still picture.
            if (item.RecommendAssetName.StartsWith(GachaContent.FilmPrefix, StringComparison.Ordinal))
                book.Film("Movie", item.RecommendAssetName, FilmKind.Showcase, hero with { Land = Land.Night });
            else
                book.Picture("GachaIntroduction", item.RecommendAssetName, ArtKind.UnitCutIn, hero);
        }
        // Only one button gets words in its picture; the others are painted without any.
        foreach (var name in world.Rows<GachaButtonMaster>().Select(button => button.AssetName))
            book.Picture("GachaButton", name, ArtKind.GachaButton, name == GachaContent.OnlyButton ? "1回引く" : "");
        foreach (var grade in LotGrade.All)
            AddGrade(book, grade);
        // The suffix goes into the asset names and the look into the arguments, so the pairs must
        // stay together. The usual presentation has neither.
        foreach (var (suffix, look) in new[] { ("", ""), ("_Special", "special") })
        {
            book.Template("GachaResult", GachaMaster.DefaultGachaAssetName + suffix, "gacha_box", new { look });
            AddFireworks(book, GachaContent.Fireworks + suffix + ".asset", look);
        }
    }

    static void AddGrade(AssetBook book, LotGrade grade)
    {
        // Seed and element are fixed, so plates differ only in rarity and word.
        book.Picture(
            "GachaResult",
            "plate_" + grade.Label,
            ArtKind.Plate,
            new ArtSubject(1, Element.Yellow, grade.Rarity) { Label = grade.Word }
        );
        book.Template("GachaResult", "animation_" + grade.Label, "lot_chest", new { rarity = grade.Rarity.ToString() });
        SoundArtwork.Add(book, "GachaResult", "se_" + grade.Label);
    }

    static void AddLottery(AssetBook book, GameWorld world, Lotteries.Lottery lottery)
    {
        var gacha = world.Get<GachaMaster>(lottery.Code);
        var star = GachaBills.Of(world, lottery);
        // The background shows the same star as the banner, but with the lottery's name as its
        // label and without the bill.
        var host = star with { Label = lottery.Name, Bill = null };
        book.Picture("GachaBanner", gacha.BannerAssetName, ArtKind.GachaBanner, star);
        // The two cases use different names: the sky is listed under the gacha's code, the painted
        // backdrop under its AssetName.
        if (lottery.HasFireworks)
            book.Template("GachaBG", gacha.Code, "fireworks_sky", new { });
        else
            book.Picture("GachaBG", gacha.AssetName, ArtKind.HomeBackdrop, host);
        book.Picture("GachaIntroduction", gacha.SubAssetName, ArtKind.GachaPoster, star);
        // Only tips may follow this return. Add anything that a lottery without tips needs above
        // it.
        if (!lottery.HasTips)
            return;
        book.Picture("GachaButton", gacha.TipsButtonAssetName, ArtKind.WideButton, "ガチャのヒント");
        // Pages count from 0, so three tips end in _0, _1 and _2.
        foreach (var (page, tip) in GachaBills.Tips(world, lottery).Index())
            book.Picture("Tips", $"tips_asset_{gacha.Code}_{page}", ArtKind.GachaTips, tip);
    }

    /// <summary>Adds the settings of a special presentation. Each part is a template's document.</summary>
    static void AddFireworks(AssetBook book, string address, string look)
    {
        var document = JsonSerializer.Serialize(
            new
            {
                openBox = new { recipe = "fireworks_box", arguments = new { look } },
                dravels = new { recipe = "fireworks_line_up" },
                background = new { recipe = "fireworks_sky" },
                collaboOverlay = true,
                resultList = true,
            }
        );
        // The same document describes the asset and forms its content, so the two can't drift
        // apart.
        book.Add(
            new Asset(address, "settings", ["GachaResult"], document, () => [(address, System.Text.Encoding.UTF8.GetBytes(document))])
            {
                // Bundle.Divide never mixes makers in a bundle, and the maker is part of a
                // bundle's recipe, so another value here would move the settings to a different
                // bundle.
                Maker = Makers.Pictures,
            }
        );
    }
}
