/*
 * Writes for each pair a passive ability, a tag per person, and the rows that tie the tags to the
 * ability. Fill handles one pair at a time; AddPerson searches the stickers for those that show
 * the person and gives their seals the tag. The codes are made from the pair's place, so
 * reordering the pairs changes them.
 */
using Does = Tarvo.Data.Enum.Share.ActiveAbilityEnum.KIND;

namespace Tarvo.Server.Content;

/// <summary>Links of those who belong together: two seals are enough, and any seal that shows the person will do.</summary>
sealed class PairLinkContent : IContent
{
    static readonly (string Name, string[] Persons, PassiveRows.Gain Gift)[] _pairs =
    [
        ("旅のはじまり", ["ハルノ", "ぷくり"], new(Does.MaxHp, 6)),
        ("きつね火の姉妹", ["ツヅリ", "ヨミテ"], new(Does.AttackDamage, 8)),
        ("夜ふかしと朝ねぼう", ["ヨイノ", "ハクア"], new(Does.Intellect, 8)),
        ("栞の森の見回り", ["トネリ", "シオリ"], new(Does.DefenseDamage, 5)),
    ];

    public void Fill(Tables tables)
    {
        foreach (var (index, (name, persons, gift)) in _pairs.Index())
        {
            var link = $"link_pair_{index + 1:D2}";
            PassiveRows.Add(tables, link, $"{name}リンク", gift, 2);
            foreach (var (place, person) in persons.Index())
            {
                // Pair number and place run together: the first person of the second pair gets
                // tag_person_021. Somebody in two pairs would have two tags.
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
        // A sticker counts if its name is the person's or ends in の and the person's, so 森のシオリ
        // would match シオリ. The index counts all stickers, not just the matches, because the seal's
        // code is made from it.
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
