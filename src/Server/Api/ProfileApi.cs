/*
 * Keeps one stored card for each player, and shows it to its owner and to others. Most changes go
 * through Edit, which alters the card, lets Profile copy in what other sections hold, and then
 * counts the edit for missions. Others see the card as it was stored, without a new calculation,
 * so its level, power and ranks are those of the owner's last call of Profile. Owned, HasForm and
 * IsSound therefore check what goes on the card when it is changed, not when it is shown.
 */
using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;

namespace Tarvo.Server.Api;

/// <summary>The player's card, and the cards of others.</summary>
sealed class ProfileApi(PlayerStore players) : IApi
{
    /// <summary>
    /// The limits that call.Name and call.Words get for the texts on the card.
    /// </summary>
    const int LongestName = 8;
    const int LongestComment = 30;

    public void Map(ApiRoutes routes)
    {
        routes.Get("players/profiles", Show);
        routes.Parting("players/profiles/update_name", UpdateName);
        routes.Parting("players/profiles/update_comment", call =>
            Edit(call, profile => profile.Comment = call.Words("comment", LongestComment))
        );
        // Owned throws before the assignment, inside the change. A refused title thus leaves the
        // card as it was, and Edit doesn't reach the missions.
        routes.Parting("players/profiles/update_favorite_title_code", call =>
            Edit(call, profile => profile.TitleCode = Owned(call, "favorite_title_code", Kind.Title))
        );
        // Unlike the title and the seal, an empty code skips the check of ownership here, which
        // lets the player take the frame off.
        routes.Parting("players/profiles/update_favorite_icon_frame_code", call =>
            Edit(call, profile => profile.IconFrameCode = OwnedOrNone(call, "favorite_icon_frame_code", Kind.IconFrame))
        );
        routes.Parting("players/profiles/update_favorite_seal_code", call =>
            Edit(call, profile => profile.SealCode = Owned(call, "favorite_seal_code", Kind.Seal))
        );
        routes.Parting("players/profiles/update_favorite_unit_code", UpdateUnit);
        routes.Parting("players/profiles/update_decorations", Decorate);
        // Called for its effect: Profile stores the new total power and the ranks on the card. The
        // answer names no data.
        routes.Parting("players/update_total_power", call =>
        {
            Profile(call);
            return call.Answer();
        });
        routes.Post("players/emblem", TakeEmblem);
        foreach (var kind in new[] { Kind.Emblem, Kind.EmblemClearCount })
            routes.Grants(kind, gift => gift.Call.AddEmblemPoints(gift.Amount));
        routes.UserRecord("profile", Profile);
        routes.UserRecord("emblem_point", call => call.State.Get<ProfileSection>().Emblem);
        routes.NewPlayer(call =>
        {
            // The player must own these, because Owned checks a title, frame or background when it
            // is chosen again later. The grant needs the code of the item, while the card keeps
            // the plain code.
            string[] first = [HomeContent.FirstTitle, HomeContent.FirstFrame, HomeContent.FirstProfile, HomeContent.FirstLogo];
            foreach (var code in first)
                call.Grant(Codes.ItemOf(code), 1);
            var section = call.State.Get<ProfileSection>();
            section.Profile.TitleCode = HomeContent.FirstTitle;
            section.Profile.IconFrameCode = HomeContent.FirstFrame;
            section.Profile.ProfileBackgroundCode = HomeContent.FirstProfile;
            section.Profile.UnitCode = Codes.Unit(1);
            // A first card shows its owner's face. The player adds everything else.
            section.Profile.ProfileDecorations =
            [
                new(0, (int)Kind.Unit, section.Profile.UnitCode, 0, 90, 0, .66f, isReverse: false, UnitEnum.VARIATION.ORIGINAL),
            ];
            // Called by hand, since this card was filled by code and not read from saved data. It
            // has to follow the assignments above.
            section.Profile.OnAfterDeserialize();
            section.Emblem = new EmblemPointDTO
            {
                Id = call.State.ID,
                CurrentEmblemCode = "",
                Point = 0,
                ObtainableEmblemCode = "",
            };
        });
    }

    /// <summary>Returns the player's card, and updates the saved one that others see.</summary>
    public static ProfileDTO Profile(Call call)
    {
        // The result is the stored card itself and not a copy, so whatever a caller changes in it
        // is changed for others too.
        var (section, player, book) = (
            call.State.Get<ProfileSection>(),
            call.State.Get<PlayerSection>(),
            call.State.Get<CollectionSection>().Book
        );
        var profile = section.Profile;
        profile.PlayerId = call.State.ID;
        profile.PlayerLevel = player.Level;
        profile.PlayerName = player.Name;
        profile.DisplayId = DisplayIDs.Of(call.State.ID);
        profile.CollectionBookLevel = Albums.CountOf(call);
        profile.CollectionLevelCode = book.CollectionLevelCode;
        profile.EmblemCode = section.Emblem.CurrentEmblemCode;
        profile.NextEmblemCode = section.Emblem.ObtainableEmblemCode;
        profile.EmblemPoint = section.Emblem.Point;
        profile.TotalPower = call.TotalPower();
        (profile.PowerRank, profile.CollectionRank) = (UnitPower.Board(call).Rank, Albums.Board(call).Rank);
        return profile;
    }

    static object UpdateName(Call call)
    {
        var name = call.Name("player_name", LongestName);
        // Ignores the card and writes to PlayerSection. The call of Profile in Edit then copies
        // the name to the card.
        return Edit(call, _ => call.State.Get<PlayerSection>().Name = name);
    }

    static object UpdateUnit(Call call)
    {
        var code = Owned(call, "favorite_unit_code", Kind.Unit);
        var form = call.Enum<UnitEnum.VARIATION>("favorite_unit_variation", UnitEnum.VARIATION.ORIGINAL);
        // The code and the form are checked as a pair and stored together, so the card doesn't
        // combine a unit with a form it lacks.
        Refusal.Unless(HasForm(call, code, form), "このすがたは選べません。");
        return Edit(call, profile => (profile.UnitCode, profile.FavoriteUnitVariation) = (code, form));
    }

    /// <summary>Whether this form exists. Only units have more than one.</summary>
    static bool HasForm(Call call, string code, UnitEnum.VARIATION form) =>
        call.World.Find<UnitMaster>(code)?.Variations.Contains(form) ?? form == UnitEnum.VARIATION.ORIGINAL;

    /// <summary>Whether a decoration is valid: other players' clients draw it exactly as sent.</summary>
    static bool IsSound(Call call, ProfileDecorationDTO decoration) =>
        decoration is { Index: >= 0 and < DefineValue.DECORATION_MAX_COUNT, Rotate: >= -360 and <= 360 }
        && Math.Abs(decoration.XPos) <= ProfileCard.Width / 2
        && Math.Abs(decoration.YPos) <= ProfileCard.Height / 2
        && ProfileCard.ScaleOf((Kind)decoration.Kind) is { } bounds
        && decoration.Scale >= bounds.MinScale
        && decoration.Scale <= bounds.MaxScale
        && call.Owns((Kind)decoration.Kind, decoration.KindCode)
        && HasForm(call, decoration.KindCode, decoration.UnitVariation);

    /// <summary>Changes the card, and returns the missions with new progress.</summary>
    static EnterHomeDTO Edit(Call call, Action<ProfileDTO> change)
    {
        change(call.State.Get<ProfileSection>().Profile);
        // Update the saved card that others see. The player's name isn't stored in it.
        Profile(call);
        // Must come before CountMissions, so that the progress returned includes this edit.
        call.Happened(MissionEnum.KIND.EditProfile);
        return new EnterHomeDTO { UpdatedMissions = call.CountMissions() };
    }

    static object Decorate(Call call)
    {
        // Entries of kind -1 are dropped first, so they count neither towards the limit nor as
        // duplicates of an index.
        var decorations = call.Records<ProfileDecorationDTO>("profile_decorations").Where(decoration => decoration.Kind != -1).ToList();
        // IsSound looks at one decoration at a time. The number of decorations and the distinct
        // indices concern the whole list, so they are checked here.
        var isSound =
            decorations.Count <= DefineValue.DECORATION_MAX_COUNT
            && decorations.DistinctBy(decoration => decoration.Index).Count() == decorations.Count
            && decorations.TrueForAll(decoration => IsSound(call, decoration));
        Refusal.Unless(isSound, "この飾りは使えません。");
        // The background comes first: if the player doesn't own it, Owned throws and the old
        // decorations stay. This route answers with named data and not with the result of Edit, so
        // the missions have to be reported one by one.
        Edit(call, profile =>
        {
            profile.ProfileBackgroundCode = Owned(call, "profile_background_code", Kind.ProfileBackground);
            profile.ProfileDecorations = decorations;
        })
            .UpdatedMissions.ToList()
            .ForEach(mission => call.User.Changed("missions", mission));
        return call.Answer("u.profile u.missions");
    }

    static object TakeEmblem(Call call)
    {
        var emblem = call.State.Get<ProfileSection>().Emblem;
        var code = call.Text("emblem_code");
        // The length check matters because an empty ObtainableEmblemCode means that nothing is on
        // offer, and an empty request would otherwise match it.
        Refusal.Unless(code.Length > 0 && code == emblem.ObtainableEmblemCode, "このエンブレムはまだ獲得できません。");
        emblem.CurrentEmblemCode = code;
        // The taken emblem is cleared before OfferEmblem runs, so it isn't still on offer when the
        // next one is looked for.
        emblem.ObtainableEmblemCode = "";
        call.OfferEmblem();
        return call.Answer("u.emblem_point");
    }

    /// <summary>Returns a card by the id that others see. The player's own card comes with everything that can decorate it.</summary>
    object Show(Call call)
    {
        var id = call.Text("display_id");
        // The own card needs no User.Set, because the record "profile" is mapped to Profile, which
        // brings it up to date.
        if (id == DisplayIDs.Of(call.State.ID))
            return call.AnswerWhole("u.profile u.titles u.icon_frames u.profile_backgrounds u.logos");

        // For a real player, the card as last saved.
        var card = Rivals.All.FirstOrDefault(rival => rival.DisplayID == id) is { } rival
            ? RivalCards.Of(rival, call)
            : players.All.FirstOrDefault(player => DisplayIDs.Of(player.ID) == id)?.Peek<ProfileSection>().Profile;
        // Refuses an unknown id, and also a card without a display id, which Profile hasn't filled
        // yet.
        Refusal.Unless(card is { DisplayId.Length: > 0 }, "プレイヤーが見つかりません。");
        // Puts the other card in the record that otherwise holds the player's own, so the client
        // finds both in the same place.
        call.User.Set("profile", card);
        return call.Answer("u.titles u.profile_backgrounds u.logos");
    }

    static string OwnedOrNone(Call call, string parameter, Kind kind) =>
        call.Text(parameter).Length == 0 ? "" : Owned(call, parameter, kind);

    /// <summary>
    /// Returns the code that it checked, so that callers can assign it in the same expression.
    /// </summary>
    static string Owned(Call call, string parameter, Kind kind)
    {
        var code = call.Text(parameter);
        Refusal.Unless(call.Owns(kind, code), "まだ持っていません。");
        return code;
    }
}
