/*
 * Builds all rows of the seals from Stickers. Fill first adds the tags that seals can share, each
 * with its link, then goes through the volumes and calls AddSeal, AddGrowth, AddGifts and AddItems
 * for each sticker. Two numbers travel along: index, the place among all stickers, which makes
 * codes and ids, and place, the position within the volume, which makes the album's rows and
 * themes. The methods share no state but the tables, and their rows find each other through codes
 * built in the same way.
 */
using Does = Tarvo.Data.Enum.Share.ActiveAbilityEnum.KIND;
using Kind = Tarvo.Data.Enum.Share.SealEnum.KIND;
using Sticker = Tarvo.Server.Content.Stickers.Sticker;

namespace Tarvo.Server.Content;

/// <summary>Makes all tables of a seal from its entry in the list.</summary>
sealed class StickerContent : IContent
{
    /// <summary>
    /// AddGrowth writes a row for each level up to this one and passes the same number to
    /// AbilityRows, because each level refers to the step of the power with its own number.
    /// </summary>
    public const int MaxLevel = 10;
    /// <summary>
    /// The cap on levels starts at 6 and reaches MaxLevel at the fourth limit break. The fifth and
    /// sixth only raise the stats.
    /// </summary>
    public const int MaxLimitBreak = 6;
    /// <summary>
    /// Must lie between 1 and MaxLevel, or the gift would name a level without a row. At 5 it needs
    /// no limit break, since the first cap is 6.
    /// </summary>
    public const int StampLevel = 5;

    /// <summary>The number of seals in a line of the album.</summary>
    const int LineSize = 3;

    public void Fill(Tables tables)
    {
        // Elements below Red get no tag, so a hero's seal needs an element from Red upwards for
        // its tag to exist.
        foreach (var element in Enum.GetValues<UnitEnum.ELEMENT>().Where(element => element >= UnitEnum.ELEMENT.Red))
            AddTag(tables, TagOf(element), NameOf(element), new(Does.AttackDamage, 12, element));
        AddTag(tables, FriendsTag, Friends, new(Does.Speed, 10));
        // Looks up each sticker's place among all volumes. Equal entries in Stickers.All would
        // throw here, and a sticker that is only in a volume would throw at the lookup below.
        var places = Stickers.All.Index().ToDictionary(entry => entry.Item, entry => entry.Index);
        foreach (var volume in Stickers.Volumes)
        {
            tables.Add(
                new SealVolumeMaster
                {
                    Code = $"volume_{volume.Number:D4}",
                    Volume = volume.Number,
                    HeadNumber = volume.Heroes,
                    TrinityNumber = volume.Themes.Length + volume.LinesToCome,
                }
            );
            foreach (var (line, theme) in volume.Themes.Index())
                AddTag(tables, TagOf(volume, line), theme.Name, _themeGifts[line % _themeGifts.Length]);
            foreach (var (place, sticker) in volume.Stickers.Index())
            {
                // Grows through all volumes, while place begins at 0 in each. Codes count from 1.
                var index = places[sticker];
                var code = Codes.Seal(index + 1);
                AddSeal(tables, code, sticker, volume, place, index);
                AddGrowth(tables, code, sticker, index);
                AddGifts(tables, code, sticker, volume);
                AddItems(tables, code, sticker, index);
            }
        }
    }

    /// <summary>The coins for a copy that its seal or unit no longer needs.</summary>
    public static int CoinsForSpare(int rarity) => 300 * (1 + rarity);

    /// <summary>
    /// For seals that have neither a hero nor a theme; AddSeal falls back on this name and its tag.
    /// </summary>
    const string Friends = "旅のおとも";
    const string FriendsTag = "tag_friends";

    /// <summary>The effect of three stickers of the same theme.</summary>
    static readonly PassiveRows.Gain[] _themeGifts =
    [
        new(Does.AttackDamage, 8),
        new(Does.MaxHp, 10),
        new(Does.Intellect, 12),
        new(Does.DefenseDamage, 8),
        new(Does.Critical, 10),
        new(Does.Speed, 8),
    ];

    static string NameOf(UnitEnum.ELEMENT element) => $"{HeroContent.ElementName(element)}の仲間";

    /// <summary>
    /// Fill creates tags with this method and AddSeal refers to them with it, so that the codes
    /// agree. An element with the value 1 gives tag_element_0001.
    /// </summary>
    static string TagOf(UnitEnum.ELEMENT element) => $"tag_element_{(int)element:D4}";

    /// <summary>
    /// Lines count from 1 in the code: the first theme of volume 2 is tag_theme_0201.
    /// </summary>
    static string TagOf(Stickers.Volume volume, int line) => $"tag_theme_{volume.Number:D2}{line + 1:D2}";

    /// <summary>Players often search for animals and tools in katakana, however their seals are written.</summary>
    static string Katakana(string kana) =>
        string.Concat(kana.Select(static letter => letter is >= 'ぁ' and <= 'ゖ' ? (char)(letter - 'ぁ' + 'ァ') : letter));

    /// <summary>Three seals with the same tag in a deck link up.</summary>
    static void AddTag(Tables tables, string tag, string name, PassiveRows.Gain gift)
    {
        // tag_friends becomes link_friends. A tag without the prefix would stay as it is, and link
        // and tag would share one code.
        var link = tag.Replace("tag_", "link_", StringComparison.Ordinal);
        tables.Add(new TagMaster { Code = tag, Name = name });
        PassiveRows.Add(tables, link, $"{name}リンク", gift, 2);
        // One condition is enough for these links, so its row can reuse the link's code.
        tables.Add(
            new PassiveAbilityTagMaster
            {
                Code = link,
                PassiveAbilityCode = link,
                TagCode = tag,
                RequireNum = 3,
            }
        );
    }

    static void AddSeal(Tables tables, string code, Sticker sticker, Stickers.Volume volume, int place, int index)
    {
        // Negative for the heroes at the start of the volume. With 12 heroes, place 11 gives -1
        // and place 16 gives 4, which is the second sticker of the second theme.
        var theme = place - volume.Heroes;
        // The test for 0 matters, because -1 / 3 is 0 in C# and would put the last heroes into the
        // first theme. Stickers after the last theme's three get null as well.
        var line = theme >= 0 && theme < volume.Themes.Length * LineSize ? theme / LineSize : (int?)null;
        // Heroes count from 1 and 0 means none. A number beyond the list throws.
        var hero = sticker.Hero > 0 ? Heroes.All[sticker.Hero - 1] : null;
        // A hero comes first: their seal takes the tag of their element even if it stands in a
        // theme's line. Only then does the theme count, and last the tag of friends.
        var (tag, group) =
            hero is not null ? (TagOf(hero.Element), NameOf(hero.Element))
            : line is null ? (FriendsTag, Friends)
            : (TagOf(volume, line.Value), volume.Themes[line.Value].Name);
        // Id, code and sort order all come from the place in Stickers.All, so a sticker put in the
        // middle would change them for all that follow. A hero's seal shows the hero's title as
        // second name, but the group remains among its search words.
        tables.Add(
            new SealMaster
            {
                Id = index + 1,
                Code = code,
                GroupCode = code,
                UnitCode = hero is null ? "" : Codes.Unit(sticker.Hero),
                Name = sticker.Name,
                SecondName = hero?.Title ?? group,
                NameKana = sticker.Kana,
                Kind = sticker.Kind,
                Rarity = (int)sticker.Rarity,
                Category = sticker.Family,
                Volume = volume.Number,
                SortOrder = index + 1,
                AssetName = code,
                FrontBGName = sticker.Rarity >= SealEnum.RARITY.SSR ? "seal_bg_" + code : "",
                Description = sticker.About,
                SearchWordsText = $"{sticker.Name}/{sticker.Kana}/{Katakana(sticker.Kana)}/{group}",
            }
        );
        // Each seal gets just one tag here, so its own code will do. PairLinkContent adds further
        // tags with longer codes.
        tables.Add(
            new SealTagMaster
            {
                Code = code,
                SealCode = code,
                TagCode = tag,
            }
        );

        // Each volume begins with a long row of all its heroes. Every theme has a line of its own.
        tables.Add(
            new SealOrderMaster
            {
                Code = $"order_{volume.Number}_{place + 1:D4}",
                SealCode = code,
                Name = sticker.Name,
                Volume = volume.Number,
                RowNumber = theme < 0 ? 0 : theme / LineSize + 1,
                ColumnNumber = theme < 0 ? place + 1 : theme % LineSize + 1,
            }
        );
    }

    static void AddGrowth(Tables tables, string code, Sticker sticker, int index)
    {
        // The count says how many earlier stickers have the same kind and rarity: the third of its
        // sort passes 2. Skills.OfSeal gets it with the kind and rarity, so a change in the order
        // of stickers can change the powers of later ones.
        AbilityRows.Add(
            tables,
            code + "_power",
            sticker.Name,
            ActiveAbilityMaster.Kind.Unique,
            Skills.OfSeal(
                sticker.Kind,
                sticker.Rarity,
                Stickers.All.Take(index).Count(other => (other.Kind, other.Rarity) == (sticker.Kind, sticker.Rarity))
            ),
            new(UnitEnum.ELEMENT.None, MaxLevel, $"seal_{sticker.Kind}", Look: "seal") { IsSeal = true }
        );

        // Scales stats and prices by rarity. A rarity with the value 2 has a worth of 3, which
        // makes 150 of its stat at level 10.
        var worth = 1 + (int)sticker.Rarity;
        // The kind decides which one of the four stats grows; the others stay 0.
        for (var level = 1; level <= MaxLevel; level++)
        {
            // The level and its price share this code, and AddGifts builds it again to attach the
            // stamp.
            var step = Codes.Step(code + "_lv", level);
            tables.Add(
                new SealLevelStatusMaster
                {
                    Code = step,
                    SealCode = code,
                    Level = level,
                    Cost = 1,
                    ActiveAbilityCode = Codes.Step(code + "_power", level),
                    Hp = sticker.Kind == Kind.Defense ? 5 * worth * level : 0,
                    Offense = sticker.Kind == Kind.Offense ? 5 * worth * level : 0,
                    Intellect = sticker.Kind == Kind.Intellect ? 5 * worth * level : 0,
                    Mp = sticker.Kind == Kind.Special ? 5 * worth * level : 0,
                }
            );
            // At a worth of 2, the row of level 4 asks for 400 coins.
            tables.Add(
                new SealLevelRequiredItemMaster
                {
                    Code = step,
                    SealLevelStatusCode = step,
                    ItemCode = Codes.SealCoin,
                    ItemAmount = 50 * worth * level,
                }
            );
        }

        // Starts at 0, the state before any limit break, with a cap of level 6 and no bonus. With
        // a worth of 3, two breaks raise the cap to 8 and give a defensive seal 240 Hp. Special
        // seals gain ability points here, not the Mp that their levels bring. The last row has no
        // price, so all breaks together take six pieces.
        for (var count = 0; count <= MaxLimitBreak; count++)
        {
            var step = Codes.Step(code + "_over", count);
            tables.Add(
                new SealLimitBreakStatusMaster
                {
                    Code = step,
                    SealCode = code,
                    LimitBreakCount = count,
                    MaxLevel = Math.Min(MaxLevel, 6 + count),
                    Hp = sticker.Kind == Kind.Defense ? 40 * worth * count : 0,
                    Offense = sticker.Kind == Kind.Offense ? 8 * worth * count : 0,
                    Intellect = sticker.Kind == Kind.Intellect ? 8 * worth * count : 0,
                    SpecialAbilityPoint = sticker.Kind == Kind.Special ? 10 * worth * count : 0,
                }
            );
            // A row's cost is that of the step after it.
            if (count < MaxLimitBreak)
                tables.Add(
                    new SealLimitBreakRequiredItemMaster
                    {
                        Code = step,
                        SealLimitBreakStatusCode = step,
                        ItemCode = Codes.PieceOf(code),
                        ItemAmount = 1,
                    }
                );
        }
    }

    /// <summary>A hero's seal brings the hero's stamp as it grows. Guests have a special effect when the player gets them.</summary>
    static void AddGifts(Tables tables, string code, Sticker sticker, Stickers.Volume volume)
    {
        // Stickers without a hero have the number 0, which isn't in Faces, so they pass by.
        if (Wardrobe.Faces.Contains(sticker.Hero))
            tables.Add(
                new SealLevelRewardItemMaster
                {
                    Code = code,
                    SealLevelStatusCode = Codes.Step(code + "_lv", StampLevel),
                    ItemCode = Codes.ItemOf("stamp_" + Codes.Unit(sticker.Hero)),
                    ItemAmount = 1,
                }
            );
        // Applies to the whole volume, whatever the rarity of the seal.
        if (volume.Number == Stickers.Seasons)
            tables.Add(
                new GainEffectMaster
                {
                    Code = code,
                    SealCode = code,
                    AssetName = "collabo_common",
                }
            );
    }

    /// <summary>
    /// Adds two items for each seal: the seal itself, hidden by its category, and the piece that
    /// AddGrowth asks for at each limit break. Both codes must come from Codes, or prices and gifts
    /// would name items that don't exist. The sort orders keep pieces and seals in separate blocks,
    /// from 4,000 and from 20,000, each in the order of the stickers.
    /// </summary>
    static void AddItems(Tables tables, string code, Sticker sticker, int index) =>
        tables.Add(
            new ItemMaster
            {
                Code = Codes.ItemOf(code),
                AssetNameText = code,
                Name = sticker.Name,
                Kind = ItemMaster.ITEM_KIND.Seal,
                KindCode = code,
                Rarity = (int)sticker.Rarity,
                Category = ItemMaster.CATEGORY.Hide,
                SortOrder = 20_000 + index,
                IsReverseLookup = true,
                Description = sticker.About,
            },
            new ItemMaster
            {
                Code = Codes.PieceOf(code),
                AssetNameText = "piece_" + code,
                Name = $"{sticker.Name}のかさね",
                Kind = ItemMaster.ITEM_KIND.SealPiece,
                KindCode = code,

                // Clients ask before they spend the rarest copies.
                Rarity = sticker.Rarity == SealEnum.RARITY.UR ? 4 : (int)sticker.Rarity,
                SortOrder = 4_000 + index,
                IsReverseLookup = true,
                Description = "同じシールを重ねたもの。限界突破に使う。",
            }
        );
}
