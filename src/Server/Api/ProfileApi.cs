using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Api;

/// <summary>The player's card.</summary>
sealed class ProfileApi : IApi
{
    public void Map(ApiRoutes routes)
    {
        routes.UserRecord("profile", Profile);
        routes.UserRecord("emblem_point", call => call.State.Get<ProfileSection>().Emblem);
        routes.NewPlayer(call =>
        {
            string[] first = [HomeContent.FirstTitle, HomeContent.FirstFrame, HomeContent.FirstProfile, HomeContent.FirstLogo];
            foreach (var code in first)
                call.Grant(Codes.ItemOf(code), 1);
            var section = call.State.Get<ProfileSection>();
            section.Profile.TitleCode = HomeContent.FirstTitle;
            section.Profile.IconFrameCode = HomeContent.FirstFrame;
            section.Profile.ProfileBackgroundCode = HomeContent.FirstProfile;
            section.Profile.UnitCode = Codes.Unit(1);
            section.Emblem = new EmblemPointDTO
            {
                Id = call.State.ID,
                CurrentEmblemCode = "",
                Point = 0,
                ObtainableEmblemCode = "",
            };
        });
    }

    static object Profile(Call call)
    {
        var (section, player, book) = (
            call.State.Get<ProfileSection>(),
            call.State.Get<PlayerSection>(),
            call.State.Get<CollectionSection>().Book
        );
        var profile = section.Profile;
        profile.PlayerId = call.State.ID;
        profile.PlayerLevel = player.Level;
        profile.PlayerName = player.Name;
        profile.DisplayId = SystemApi.DisplayID(call.State.ID);
        profile.CollectionBookLevel = book.Level;
        profile.CollectionLevelCode = book.CollectionLevelCode;
        profile.EmblemCode = section.Emblem.CurrentEmblemCode;
        profile.NextEmblemCode = section.Emblem.ObtainableEmblemCode;
        profile.EmblemPoint = section.Emblem.Point;
        profile.TotalPower = call.TotalPower();
        return profile;
    }
}
