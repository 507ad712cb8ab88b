/*
 * Holds a player's public profile, which is deserialized or, for a mere icon, built by
 * CreateDummy. Deserialized profiles without seals get a default set in OnAfterDeserialize. The
 * background's master row isn't part of that data and has to be attached afterwards. The Update
 * methods then change the object in place, and they store what they are given without checking it,
 * except for UpdateEmblemCode, which skips values that weren't sent.
 */
using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>The profile that other players see: name, comment, favourites, emblem and the decorated profile card.</summary>
public sealed class ProfileDTO : Record
{
    public long PlayerId { get; set; }
    public int PlayerLevel { get; set; }
    public int CollectionBookLevel { get; set; }
    public string CollectionLevelCode { get; set; } = "";
    public string DisplayId { get; set; } = "";
    public string PlayerName { get; set; } = "";
    public string Comment { get; set; } = "";

    [JsonPropertyName("favorite_title_code")]
    public string TitleCode { get; set; } = "";

    [JsonPropertyName("favorite_icon_frame_code")]
    public string IconFrameCode { get; set; } = "";

    [JsonPropertyName("favorite_seal_code")]
    public string SealCode { get; set; } = "";

    [JsonPropertyName("favorite_unit_code")]
    public string UnitCode { get; set; } = "";

    public int TotalPower { get; set; }
    public List<ProfileSealDTO> ProfileSeals { get; set; } = [];
    public List<ProfileDecorationDTO> ProfileDecorations { get; set; } = [];
    public string ProfileBackgroundCode { get; set; } = "";
    public int CollectionRank { get; set; }
    public int PowerRank { get; set; }
    public UnitEnum.VARIATION FavoriteUnitVariation { get; set; }
    public string EmblemCode { get; set; } = "";

    /// <summary>The next emblem.</summary>
    public string NextEmblemCode { get; set; } = "";
    public int EmblemPoint { get; set; }

    /// <summary>
    /// Null until SetProfileBackgroundMaster or UpdateProfileDecorations supplies the row.
    /// </summary>
    public ProfileBackgroundMaster? ProfileBackgroundMaster { get; private set; }

    /// <summary>Creates just enough of a profile to draw another player's icon.</summary>
    public static ProfileDTO CreateDummy(
        string display_id,
        string unit_code,
        string favorite_icon_frame_code,
        string emblemCode,
        UnitEnum.VARIATION favoriteUnitVariation
    ) =>
        new()
        {
            DisplayId = display_id,
            UnitCode = unit_code,
            IconFrameCode = favorite_icon_frame_code,
            EmblemCode = emblemCode,
            FavoriteUnitVariation = favoriteUnitVariation,
        };

    public override void OnAfterDeserialize()
    {
        // Only an empty list is replaced, so seals that were sent stay as they are. There is one
        // default seal for each entry of DEFAULT_POS, and the entry's place in that table becomes
        // the seal's index.
        if (ProfileSeals.Count == 0)
            ProfileSeals =
            [
                .. ProfileSealDTO.DEFAULT_POS.Select((place, index) => new ProfileSealDTO(index, place.X, place.Y, place.Angle)),
            ];
    }

    public void SetProfileBackgroundMaster(ProfileBackgroundMaster row) => ProfileBackgroundMaster = row;

    public void UpdateUnitCode(string code) => UnitCode = code;

    public void UpdateSealCode(string code) => SealCode = code;

    public void UpdateTitleCode(string code) => TitleCode = code;

    public void UpdateIconFrameCode(string code) => IconFrameCode = code;

    public void UpdateComment(string text) => Comment = text;

    public void UpdateName(string name) => PlayerName = name;

    /// <summary>
    /// Keeps the given list itself, not a copy. An empty list stays empty here, since the defaults
    /// are only filled in by OnAfterDeserialize.
    /// </summary>
    public void UpdateProfileSeals(List<ProfileSealDTO> list) => ProfileSeals = list;

    public void UpdateFavoriteUnitVariation(UnitEnum.VARIATION variation) => FavoriteUnitVariation = variation;

    /// <summary>
    /// Replaces the background's code, its row and the decorations together. The row isn't looked
    /// up from the code, so the caller has to pass a matching pair.
    /// </summary>
    public void UpdateProfileDecorations(
        string profileBackground,
        ProfileBackgroundMaster? profileBackgroundMaster,
        List<ProfileDecorationDTO> profileDecorations
    )
    {
        ProfileBackgroundCode = profileBackground;
        ProfileBackgroundMaster = profileBackgroundMaster;
        ProfileDecorations = profileDecorations;
    }

    /// <summary>Ignores the defaults of an <see cref="EmblemPointDTO"/>, which mean that a value wasn't sent.</summary>
    public void UpdateEmblemCode(string code, string nextCode, int point)
    {
        // Each value is judged on its own. With both codes at the default and a point of 40, only
        // EmblemPoint changes. A point of 0 is a real value and is stored.
        if (point != -1)
            EmblemPoint = point;
        if (code != EmblemPointDTO.EmptyEmblemCode)
            EmblemCode = code;
        if (nextCode != EmblemPointDTO.EmptyEmblemCode)
            NextEmblemCode = nextCode;
    }
}
