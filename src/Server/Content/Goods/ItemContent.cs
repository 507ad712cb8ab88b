/*
 * Makes the item rows for currencies, tickets and materials from a fixed list, then one ink for
 * each element. The sort order keeps groups of items apart: the list counts from 1, inks start
 * from a base of 100, BoxContent uses 200 and ItemRows 2,000. Codes come mostly from Codes and
 * DefineValue, so other content can name the same items in prices and rewards without asking this
 * class.
 */
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;

namespace Tarvo.Server.Content;

/// <summary>Items that are counted, spent and carried around. Units, seals and decorations bring their own.</summary>
sealed class ItemContent : IContent
{
    /// <summary>
    /// Value ends up in KindValue and is 0 for items that need no number. For StaminaBread it is
    /// 60, the same amount that its description states, so the two must change together.
    /// </summary>
    sealed record Thing(string Code, string Name, Kind Kind, int Rarity, string About, int Value = 0);

    /// <summary>
    /// The order here is the sort order: the first item gets 1, the seventeenth 17. An item
    /// inserted in the middle moves all later ones by one.
    /// </summary>
    static readonly Thing[] _things =
    [
        new(Codes.FreeGem, "ジェム", Kind.FreeGem, 4, "島々で通じる、きらめく約束。ガチャやスタミナの回復に使う。"),
        new(Codes.PaidGem, "有償ジェム", Kind.PaidGem, 4, "購入したジェム。"),
        new(Codes.PlayerExp, "プレイヤー経験値", Kind.PlayerExp, 1, "旅の記録。たまるとランクが上がり、ユニットのレベルの上限も上がる。"),
        new(Codes.Stamina, "スタミナ", Kind.Stamina, 1, "クエストに出かける元気。"),
        new(Codes.UnitCoin, "銅のしおり", Kind.UnitReinforceCurrency, 1, "ユニットのレベルアップやブースト、スキルの強化に使う。"),
        new(
            Codes.SealCoin,
            "のり壺",
            Kind.SealReinforceCurrency,
            1,
            "シールのレベルアップと、スター、専用装備、絆の強化に使う。ふたが固い。"
        ),
        new(
            Tarvo.Data.DefineValue.TRAINING_TICKET_NORMAL,
            "訓練チケット",
            Kind.TrainingTicket,
            2,
            "素材クエストに挑戦できる。ショップで毎日もらえる。"
        ),
        new(
            Tarvo.Data.DefineValue.TRAINING_TICKET_EX,
            "特別訓練チケット",
            Kind.TrainingTicket,
            3,
            "素材クエストの「秘伝」に挑戦できる。「星くず屋」で手に入る。"
        ),
        new(
            Tarvo.Data.DefineValue.SHINE_STAR,
            "またたく星",
            Kind.Other,
            3,
            "空からはがれた、小さな星。ガチャの交換ポイントやおつかいなどで手に入り、「星くず屋」で使える。"
        ),
        new(Codes.SkillNote, "わざ覚え書き", Kind.Other, 2, "スキルのレベルアップと、ブーストの仕上げに使う。字が少しおどっている。"),
        new(Codes.Whetstone, "海色の砥石", Kind.EquipmentBoostStone, 2, "専用装備の強化に使う。"),
        new(Codes.TeaLeaves, "夕焼け茶葉", Kind.BondReinforceMent, 2, "ふたりで飲めば、絆が深まる。"),
        new(Codes.Quill, "つばめの羽根ペン", Kind.Other, 3, "ひとりでに線がのびる。ブーストやスキル、専用装備、絆の強化に使う。"),
        new(Codes.GoldLeaf, "星の金箔", Kind.Other, 4, "星をうすくのばした、貴重な箔。強化の仕上げに使う。"),
        new(Codes.StaminaBread, "焼きたてパン", Kind.StaminaGain, 2, "スタミナが60回復する。焦げ目がおいしい。", 60),
        new(
            Codes.DamageCoin,
            "どっかんメダル",
            Kind.DamageChallengeCoin,
            2,
            "思いきり打った証。まだ少しふるえている。「どっかん商店」で使える。"
        ),
        new(Codes.GachaTicket, "めくりチケット", Kind.CommonGachaTicket, 3, "ユニットのガチャを1回引ける。"),
    ];

    /// <summary>Items that quests bring and growth takes, so that players can look up where to get them.</summary>
    static readonly string[] _lookedUp =
    [
        Codes.FreeGem,
        Codes.UnitCoin,
        Codes.SealCoin,
        Codes.SkillNote,
        Codes.Whetstone,
        Codes.TeaLeaves,
        Codes.Quill,
        Codes.GoldLeaf,
    ];

    public void Fill(Tables tables)
    {
        // As for boxes, the asset name is the code without its first five characters, so each code
        // needs the prefix item_. A code shorter than that would throw. Membership in _lookedUp is
        // tested by code, so an item that is missing there simply gets false.
        foreach (var (index, thing) in _things.Index())
            tables.Add(
                new ItemMaster
                {
                    Code = thing.Code,
                    AssetNameText = thing.Code["item_".Length..],
                    Name = thing.Name,
                    Kind = thing.Kind,
                    KindValue = thing.Value,
                    Rarity = thing.Rarity,
                    SortOrder = index + 1,
                    Description = thing.About,
                    IsReverseLookup = _lookedUp.Contains(thing.Code),
                }
            );
        // Values below Red get no ink. BoxContent filters elements in the same way for its ink
        // box, so both must change together, or the box could offer an ink that has no row.
        foreach (var element in Enum.GetValues<UnitEnum.ELEMENT>().Where(element => element >= UnitEnum.ELEMENT.Red))
        {
            var name = HeroContent.ElementName(element);
            // Inks aren't in _lookedUp and set IsReverseLookup themselves. The sort order uses the
            // number of the element, not its place in the loop, so an element with the value 3
            // would get 103.
            tables.Add(
                new ItemMaster
                {
                    Code = Codes.InkOf(element),
                    AssetNameText = Codes.InkOf(element)["item_".Length..],
                    Name = $"{name}のインク",
                    Kind = Kind.BoostFeather,
                    Rarity = 2,
                    SortOrder = 100 + (int)element,
                    IsReverseLookup = true,
                    Description = $"おもに{name}属性のユニットの、ブーストやスキル、専用装備の強化に使う。",
                }
            );
        }
    }
}
