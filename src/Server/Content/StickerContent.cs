/*
 * Walks through Stickers.All once and writes the rows of each seal: the seal with its tag and
 * album place, its ability, levels and limit breaks, and its two items. A seal's index in that
 * list decides its number, code, volume and sort order, so the order of Stickers.All must stay
 * stable. The helpers share no state but the tables; they find each other's rows through codes
 * built from the seal's code. Tags and volumes are written first, from the tag names and the
 * number of seals.
 */
using Kind = Tarvo.Data.Enum.Share.SealEnum.KIND;
using Sticker = Tarvo.Server.Content.Stickers.Sticker;
using Target = Tarvo.Data.Enum.Shared.EffectInfoEnum.TARGET_TYPE;

namespace Tarvo.Server.Content;

/// <summary>Makes all tables of a seal from its line in the list.</summary>
sealed class StickerContent : IContent
{
    public const int MaxLevel = 10;
    /// <summary>
    /// Counts run from 0 to this number, so each seal has seven limit break rows.
    /// </summary>
    public const int MaxLimitBreak = 6;

    /// <summary>Seals of one album volume.</summary>
    const int VolumeSize = 40;

    /// <summary>
    /// The place in this array, counted from 1, is the tag's number. AddSeal picks tags by that
    /// number, so a change of order here needs the same change in its switch.
    /// </summary>
    static readonly string[] _tags = ["島のひとびと", "空のしごと", "夜のいたずら", "ちいさな願い", "旅の道づれ"];

    public void Fill(Tables tables)
    {
        foreach (var (index, name) in _tags.Index())
            tables.Add(new TagMaster { Code = $"tag_{index + 1:D4}", Name = name });
        // Rounds up, so that a volume that is only partly full still gets its row: 120 seals make
        // 3 volumes, 121 make 4.
        for (var volume = 1; volume <= (Stickers.All.Count + VolumeSize - 1) / VolumeSize; volume++)
            tables.Add(
                new SealVolumeMaster
                {
                    Code = $"volume_{volume:D4}",
                    Volume = volume,
                    HeadNumber = 1,
                    TrinityNumber = 1,
                }
            );
        foreach (var (index, sticker) in Stickers.All.Index())
        {
            var code = Codes.Seal(index + 1);
            AddSeal(tables, code, sticker, index);
            AddGrowth(tables, code, sticker);
            AddItems(tables, code, sticker, index);
        }
    }

    static void AddSeal(Tables tables, string code, Sticker sticker, int index)
    {
        // Volumes here are plain runs of 40 numbers and don't follow Stickers.Volumes: seal 37,
        // the first of that list's second volume, still has index 36 and lands in volume 1.
        var volume = index / VolumeSize + 1;
        // The numbers are places in _tags. Helpers and the NextGen family share the last one.
        var tag = sticker.Family switch
        {
            SealEnum.UNIT_CATEGORY.Head => 1,
            SealEnum.UNIT_CATEGORY.Angel => 2,
            SealEnum.UNIT_CATEGORY.Devil => 3,
            SealEnum.UNIT_CATEGORY.Amulet => 4,
            _ => 5,
        };
        // Only seals of heroes name a unit; Hero is 0 for all others, and their UnitCode stays
        // empty.
        tables.Add(
            new SealMaster
            {
                Id = index + 1,
                Code = code,
                GroupCode = code,
                UnitCode = sticker.Hero == 0 ? "" : Codes.Unit(sticker.Hero),
                Name = sticker.Name,
                NameKana = sticker.Kana,
                Kind = sticker.Kind,
                Rarity = (int)sticker.Rarity,
                Category = sticker.Family,
                Volume = volume,
                SortOrder = index + 1,
                AssetName = code,
                Description = sticker.About,
                SearchWordsText = $"{sticker.Name}/{sticker.Kana}",
            }
        );
        tables.Add(
            new SealTagMaster
            {
                Code = code,
                SealCode = code,
                TagCode = $"tag_{tag:D4}",
            }
        );
        // Five seals to a row, with rows and columns counted from 0 but the code from 1. Index 47
        // gives volume 2, "order_2_0008", row 1, column 2. The column may use the whole index only
        // because VolumeSize is a multiple of 5.
        tables.Add(
            new SealOrderMaster
            {
                Code = $"order_{volume}_{index % VolumeSize + 1:D4}",
                SealCode = code,
                Name = sticker.Name,
                Volume = volume,
                RowNumber = index % VolumeSize / 5,
                ColumnNumber = index % 5,
            }
        );
    }

    static void AddGrowth(Tables tables, string code, Sticker sticker)
    {
        // The kind alone chooses the ability; rarity doesn't change its power. Special takes the
        // last arm. The powers are written out here, so a change to SealBurst and its like in
        // Skills doesn't reach these rows.
        var (effect, text) = sticker.Kind switch
        {
            Kind.Offense => (
                new AbilityRows.Effect(ActiveAbilityEnum.KIND.Attack, Target.EnemyParty, 60, "skill_effect_seal"),
                "敵全体に{0}%のダメージを与える。"
            ),
            Kind.Defense => (
                new AbilityRows.Effect(ActiveAbilityEnum.KIND.Protect, Target.AllyParty, 15, "skill_effect_guard"),
                "味方全体の受けるダメージを{0}%減らす。"
            ),
            Kind.Intellect => (
                new AbilityRows.Effect(ActiveAbilityEnum.KIND.HpHeal, Target.AllyParty, 60, "skill_effect_heal"),
                "味方全体のHPを{0}%回復する。"
            ),
            _ => (
                new AbilityRows.Effect(ActiveAbilityEnum.KIND.ExtraBp, Target.AllyParty, 50, "skill_effect_seal"),
                "必殺ポイントが{0}たまる。"
            ),
        };
        AbilityRows.Add(
            tables,
            code + "_power",
            sticker.Name,
            ActiveAbilityMaster.Kind.Unique,
            MaxLevel,
            15,
            $"skill_icon_seal_{sticker.Kind}".ToLowerInvariant(),
            "",
            "se_seal",
            "magic",
            text,
            effect
        );

        // Scales all stats and coin costs below by rarity. With a rarity value of 3, worth is 4,
        // and a Defense seal at level 10 has 5 × 4 × 10 = 200 HP and a coin amount of 50 × 4 × 10
        // = 2000.
        var worth = 1 + (int)sticker.Rarity;
        for (var level = 1; level <= MaxLevel; level++)
        {
            var step = Codes.Step(code + "_lv", level);
            // Each kind raises just one stat, and the others stay 0. ActiveAbilityCode is built
            // from the same "_power" code that AbilityRows.Add was given above, so the two must
            // change together.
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

        // Starts at 0 because a seal without limit breaks needs a row too: it sets the first level
        // cap and adds no stats.
        for (var count = 0; count <= MaxLimitBreak; count++)
        {
            var step = Codes.Step(code + "_over", count);
            // The cap begins at level 6 and grows by one with each limit break until it meets
            // MaxLevel at count 4. Counts 5 and 6 add only stats. Special seals gain
            // SpecialAbilityPoint here, not the Mp that their levels give.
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

    /// <summary>
    /// Makes two items for each seal: the seal itself, in the hidden category, and the piece that
    /// limit breaks use up. Both carry the seal's code as KindCode, so Kind is what tells them
    /// apart. The piece's code must come from Codes.PieceOf, as AddGrowth asks for it by that name.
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
                Description = sticker.About,
            },
            new ItemMaster
            {
                Code = Codes.PieceOf(code),
                AssetNameText = "piece_" + code,
                Name = $"{sticker.Name}のかさね",
                Kind = ItemMaster.ITEM_KIND.SealPiece,
                KindCode = code,
                Rarity = (int)sticker.Rarity,
                SortOrder = 4_000 + index,
                Description = "同じシールを重ねたもの。限界突破に使う。",
            }
        );
}
