/*
 * Describes the effects that stay on a fighter, and makes a buff row for each direction in which
 * an effect can go. The array _buffs is the only source: Fill turns its entries into rows, and
 * Lasts answers whether an effect has an entry at all, in either direction. An effect left out of
 * the array thus gets no row and also doesn't count as lasting, as with a plain attack or an
 * instant heal.
 */
using Does = Tarvo.Data.Enum.Share.ActiveAbilityEnum.KIND;

namespace Tarvo.Server.Content;

/// <summary>The lasting effects of abilities.</summary>
sealed class BuffContent : IContent
{
    /// <summary>Leaves 1 HP after a fatal blow, once.</summary>
    public const Does Endure = (Does)BuffEnum.KIND.Rebirth;

    /// <summary>Protects from poison this many times.</summary>
    public const Does Antidote = (Does)BuffEnum.KIND.AntiStatusDeclineByCount;

    /// <summary>Lowers the cost of special abilities.</summary>
    public const Does Discount = Does.Charge;

    /// <summary>
    /// An empty name means that the effect has no row in that direction. Poison has only a bad side
    /// and Protect only a good one, while Speed has both.
    /// </summary>
    sealed record Buff(Does Does, string Good, string GoodText, string Bad = "", string BadText = "");

    /// <summary>Clients insert the element before "属性", and replace "状態異常" with the ailment and "回数" with the charges.</summary>
    static readonly Buff[] _buffs =
    [
        new(Does.AttackDamage, "攻撃アップ", "与えるダメージが増える。", "攻撃ダウン", "与えるダメージが減る。"),
        new(Does.DefenseDamage, "防御アップ", "受けるダメージが減る。", "防御ダウン", "受けるダメージが増える。"),
        new(Does.Speed, "敏捷性アップ", "行動の順番が早く来る。", "敏捷性ダウン", "行動の順番が遅くなる。"),
        new(Does.Critical, "会心率アップ", "会心が出やすくなる。", "会心率ダウン", "会心が出にくくなる。"),
        new(Does.Protect, "防護", "ダメージをやわらげる。"),
        new(Does.Engage, "引きつけ", "敵の攻撃が集まる。"),
        new(Does.HpRegene, "いやし", "行動のたびにHPが回復する。"),
        new(Does.Poison, "", "", "毒", "行動のたびにダメージを受ける。倒れることもある。"),
        new(Does.Skin, "ガード", "くずれるまで、受けるダメージが大きく減る。貫通攻撃は防げない。"),
        new(Does.Resist, "属性よけ", "属性の攻撃から受けるダメージが減る。"),
        new(Does.reflection, "はね返し", "受けたダメージを相手に返す。貫通攻撃とシールは返せない。"),
        new(Does.MaxHp, "最大HPアップ", "最大HPが増える。"),
        new(Does.MpRecover, "ひらめき", "行動のたびに奥義ポイントがたまる。"),
        new(Does.StackBuff, "気合", "かさなるほど、与えるダメージが増える。"),
        new(Does.GuardianBuff, "守護のすがた", "与えるダメージが増え、受けるダメージが減る。"),
        new(Does.GuardianCriticalBuff, "見きりのすがた", "会心が出やすくなり、受けるダメージが減る。"),
        new(Does.GuardianCancelConditionBuff, "とりでのすがた", "くずれるまで、受けるダメージが大きく減る。"),
        new(Does.TransReflectionHp, "いばらのすがた", "攻撃されるたびに、最大HPに応じたダメージを返す。"),
        new(Does.TransReflectionInt, "かがみのすがた", "攻撃されるたびに、回復力に応じたダメージを返す。"),
        new(Endure, "ふんばり", "倒れるダメージを、一度だけHP1でこらえる。"),
        new(Antidote, "状態異常よけ 回数", "状態異常を防ぐ。"),
        new(Discount, "奥義おまけ", "奥義ポイントの消費が減る。", "奥義わりまし", "奥義ポイントの消費が増える。"),
    ];

    /// <summary>Whether an effect stays on a fighter.</summary>
    public static bool Lasts(Does does) => Array.Exists(_buffs, buff => buff.Does == does);

    public void Fill(Tables tables)
    {
        // Each entry makes one or two rows. Both sides are checked on their own, since an entry
        // may lack either.
        foreach (var buff in _buffs)
        {
            if (buff.Good.Length > 0)
                tables.Add(RowOf(buff, true, buff.Good, buff.GoodText));
            if (buff.Bad.Length > 0)
                tables.Add(RowOf(buff, false, buff.Bad, buff.BadText));
        }
    }

    /// <summary>
    /// The direction goes into the code as well as the flag, because both rows of an effect have
    /// the same kind. It also picks the icon: AttackDamage gives "buff_icon_attack_up" or
    /// "buff_icon_attack_down".
    /// </summary>
    static BuffMaster RowOf(Buff buff, bool isGood, string name, string text) =>
        new()
        {
            Code = Codes.Buff(buff.Does, isGood),
            Name = name,
            Kind = (int)buff.Does,
            Buff = isGood,
            IconName = $"buff_icon_{EffectSigns.Of(buff.Does, isGood)}",
            Description = text,
        };
}
