/*
 * Turns each pair into a passive ability with two conditions, one for each character. Fill adds
 * the ability through PassiveRows, then a tag for each character, which AddPerson ties to the
 * seals that show them. The prefixes link_pair_ and tag_person_ keep these codes apart from those
 * of StickerContent, which fills the same tables.
 */
using Does = Tarvo.Data.Enum.Share.ActiveAbilityEnum.KIND;

namespace Tarvo.Server.Content;

/// <summary>Links between characters who belong together. Two seals are enough, and any seal that shows the character will do.</summary>
sealed class PairLinkContent : IContent
{
    /// <summary>
    /// The place in this list gives a pair its number in all codes, so an entry put in the middle
    /// renumbers those after it.
    /// </summary>
    static readonly (string Name, string[] Persons, PassiveRows.Gain Gift)[] _pairs =
    [
        ("旅のはじまり", ["ハルノ", "ぷくり"], new(Does.MaxHp, 6)),
        ("きつね火の姉妹", ["ツヅリ", "ヨミテ"], new(Does.AttackDamage, 8)),
        ("夜ふかしと朝ねぼう", ["ヨイノ", "ハクア"], new(Does.Intellect, 8)),
        ("栞の森の見回り", ["トネリ", "シオリ"], new(Does.DefenseDamage, 5)),
        ("夜市のまんなか", ["ミモザ", "キンカ"], new(Does.AttackDamage, 6)),
        ("とどけもの競争", ["フミ", "ソラマ"], new(Does.Speed, 6)),
        ("ふたつの灯り", ["ナギ", "ランタナ"], new(Does.DefenseDamage, 4)),
        ("お手本と花まる", ["スズリ", "ベニオ"], new(Does.Critical, 6)),
        ("青い水の底", ["ミナモ", "アイネ"], new(Does.AttackDamage, 6)),
        ("夜をわたる船", ["ササ", "ヨナガ"], new(Does.DefenseDamage, 4)),
        ("おやつの時間", ["ヨモギ", "コンペト"], new(Does.Intellect, 6)),
        ("二色のいちご", ["カシス", "ベリカ"], new(Does.MaxHp, 5)),
        ("雪の日の屋台", ["ソーダ", "コナユ"], new(Does.Intellect, 6)),
        ("通りの見せもの", ["クレヨ", "ウィスタ"], new(Does.Speed, 6)),
        ("雨の日のとなり", ["シケル", "アマネ"], new(Does.DefenseDamage, 4)),
        ("残さず食べる会", ["セロリオ", "トウガ"], new(Does.AttackDamage, 6)),
        ("歌とたいこ", ["マツリ", "ウタカ"], new(Does.Speed, 6)),
        ("夜空のはしご", ["キラロ", "トンカ"], new(Does.Critical, 6)),
        ("春の草むら", ["ネコヤ", "ミツバ"], new(Does.Intellect, 6)),
        ("小さな騎士団", ["ハニカ", "ピヨル"], new(Does.MaxHp, 5)),
    ];

    public void Fill(Tables tables)
    {
        foreach (var (index, (name, persons, gift)) in _pairs.Index())
        {
            var link = $"link_pair_{index + 1:D2}";
            PassiveRows.Add(tables, link, $"{name}リンク", gift, 2);
            // Each character has a condition of their own that asks for one seal. A single
            // condition for two seals could be met by two seals of the same character.
            foreach (var (place, person) in persons.Index())
            {
                // Number of the pair, then the place in it: the second character of the third pair
                // gets tag_person_032. The tag belongs to the pair, so a character in two pairs
                // would have two tags.
                var tag = $"tag_person_{index + 1:D2}{place + 1}";
                AddPerson(tables, tag, person);
                tables.Add(
                    new PassiveAbilityTagMaster
                    {
                        Code = $"{link}_{place + 1}",
                        PassiveAbilityCode = link,
                        TagCode = tag,
                        RequireNum = 1,
                        IsCountPersonNameDistinct = true,
                    }
                );
            }
        }
    }

    static void AddPerson(Tables tables, string tag, string person)
    {
        tables.Add(
            new TagMaster
            {
                Code = tag,
                Name = person,
                IsPersonName = true,
            }
        );
        // The name must be the person's alone or end in の and the person, as in 森のシオリ. Without the
        // の, a short name would also match the tail of a longer one. If no sticker matches, the
        // tag stays without seals and nothing reports it.
        foreach (var (index, sticker) in Stickers.All.Index())
            if (sticker.Name == person || sticker.Name.EndsWith("の" + person, StringComparison.Ordinal))
                tables.Add(
                    new SealTagMaster
                    {
                        Code = $"{Codes.Seal(index + 1)}_{tag}",
                        SealCode = Codes.Seal(index + 1),
                        TagCode = tag,
                    }
                );
    }
}
