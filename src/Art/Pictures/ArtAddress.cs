/*
 * Turns an asset's file name into what ArtWork needs to paint it: a kind of picture and the name
 * of its subject. Read drops the extension, walks _patterns from the top and takes the first entry
 * whose prefix and suffix both fit. The order of the table is therefore part of its meaning: an
 * entry with a suffix has to stand above the one with the same prefix and no suffix. A name that
 * fits no entry isn't an error, but becomes a banner.
 */
namespace Tarvo.Art;

/// <summary>
/// Finds out which picture belongs at an asset's address: "unit_icon_unit_0001.png" is the icon of unit_0001. Thus everything that a table
/// names has a picture, even if none was designed for it.
/// </summary>
public static class ArtAddress
{
    // If one prefix starts with another, the longer one comes first.
    static readonly (string Begin, string End, ArtKind Kind)[] _patterns =
    [
        ("unit_icon_", "", ArtKind.UnitIcon),
        ("unit_face_", "_ace", ArtKind.UnitFaceAce),
        ("unit_face_", "", ArtKind.UnitFace),
        ("unit_sp_cutin_", "_r", ArtKind.UnitCutInMirrored),
        ("unit_sp_cutin_", "", ArtKind.UnitCutIn),
        ("limit_break_cutin_", "", ArtKind.LimitBreakCutIn),
        ("enemy_icon_", "_Battle", ArtKind.EnemyIcon),
        ("enemy_thumbnail_", "_Battle", ArtKind.EnemyThumbnail),
        ("seal_front_", "", ArtKind.SealFront),
        ("seal_back_", "", ArtKind.SealBack),
        ("seal_thumbnail_", "", ArtKind.SealThumbnail),
        ("seal_frame_", "", ArtKind.SealFrame),
        ("icon_medium_item_", "", ArtKind.ItemPlain),
        ("icon_small_", "", ArtKind.ItemPlain),
        ("icon_frame_", "", ArtKind.IconFrame),
        ("item_", "_a", ArtKind.ItemPlain),
        ("item_", "_b", ArtKind.ItemLocked),
        ("item_", "", ArtKind.Item),
        ("equipment_", "", ArtKind.Equipment),
        ("skill_icon_", "", ArtKind.SkillIcon),
        ("buff_icon_", "", ArtKind.BuffIcon),
        ("collection_", "", ArtKind.CollectionIcon),
        ("quest_list_title_", "", ArtKind.ListTitle),
        ("quest_list_balloon_", "", ArtKind.Balloon),
        ("btn_quest_list_bg_", "", ArtKind.ListButton),
        ("quest_group_list_bg_", "", ArtKind.ListButton),
        ("quest_thumbnail_", "", ArtKind.Thumbnail),
        ("journey_bg_", "", ArtKind.HomeBackdrop),
        ("journey_", "", ArtKind.Thumbnail),
        ("tips_button_", "", ArtKind.WideButton),
        ("tips_", "", ArtKind.Tips),
        ("home_button_", "", ArtKind.RoundButton),
        ("home_", "_th", ArtKind.Thumbnail),
        ("home_", "", ArtKind.HomeBackdrop),
        ("battle_bg_", "", ArtKind.Backdrop),
        ("detail_bg_", "", ArtKind.Thumbnail),
        ("profile_", "_mask", ArtKind.ProfileMask),
        ("profile_", "_open_package", ArtKind.ProfilePackage),
        ("profile_", "_outline", ArtKind.ProfileOutline),
        ("profile_", "", ArtKind.ProfileBackground),
        ("featured_item_", "", ArtKind.Poster),
        ("title_", "", ArtKind.Title),
        ("emblem_", "", ArtKind.Emblem),
        ("stamp_", "", ArtKind.Stamp),
        ("logo_", "", ArtKind.Logo),
        ("plate_", "", ArtKind.Plate),
        ("gacha_button_", "", ArtKind.GachaButton),
        ("gacha_", "_banner", ArtKind.GachaBanner),
        ("gacha_recommend_", "", ArtKind.UnitCutIn),
        ("gacha_", "", ArtKind.GachaPoster),
        ("banner_", "", ArtKind.Banner),
        ("btn_", "", ArtKind.WideButton),
        ("top_bg_", "", ArtKind.HomeBackdrop),
        ("bg_", "", ArtKind.HomeBackdrop),
        ("still_", "", ArtKind.Still),
        ("", "_tower_loop", ArtKind.TowerFloor),
        ("", "_tower_end", ArtKind.TowerTop),
        ("cutin_", "", ArtKind.AbilityCutIn),
        ("", "_cutin", ArtKind.AbilityCutIn),
        ("", "_finale", ArtKind.AbilityCutIn),
        ("", "_comp", ArtKind.Emblem),
        ("", "_banner", ArtKind.Banner),
        ("", "_th", ArtKind.Thumbnail),
    ];

    /// <summary>Returns the kind of picture at an address, and the name of its subject. An unknown address gets a banner.</summary>
    public static (ArtKind Kind, string Name) Read(string address)
    {
        // The comparison is case-sensitive, so only a lower-case ".png" is cut off; any other
        // extension stays in the name and keeps suffixes such as "_ace" from matching.
        if (address.EndsWith(".png", StringComparison.Ordinal))
            address = address[..^4];
        // The first match wins. "unit_face_0001_ace" stops at the entry with "_ace" and gives the
        // name "0001"; if the plain "unit_face_" came first, it would give a normal face named
        // "0001_ace". The length must exceed both ends together, so the name has at least one
        // character and the ends can't overlap: "unit_face_ace" has 13 characters, not more than
        // 14, and thus falls through to a normal face named "ace".
        foreach (var (begin, end, kind) in _patterns)
            if (
                address.Length > begin.Length + end.Length
                && address.StartsWith(begin, StringComparison.Ordinal)
                && address.EndsWith(end, StringComparison.Ordinal)
            )
            {
                // With an empty suffix, the range ends at ^0, which is the end of the address.
                var name = address[begin.Length..^end.Length];
                // A seal's frame is numbered by rarity, but ArtSubject.Of would take a bare number
                // as the seed. So the number is replaced by the name of the rarity, which Of reads
                // as a word. Numbers outside 0 to 3 are clamped: 7 counts as 3, and -1 as 0.
                return (
                    kind,
                    kind is ArtKind.SealFrame && int.TryParse(name, out var rarity) ? $"{(Rarity)Math.Clamp(rarity, 0, 3)}" : name
                );
            }
        return (ArtKind.Banner, address);
    }
}
