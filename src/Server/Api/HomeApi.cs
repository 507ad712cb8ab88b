using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Api;

/// <summary>The home screen: what it looks like and what it has to tell.</summary>
sealed class HomeApi : IApi
{
    public void Map(ApiRoutes routes)
    {
        routes.UserRecord("home_setting", call => call.State.Get<HomeSection>().Setting);
        routes.UserList("home_seals", call => call.State.Get<HomeSection>().Seals);
        routes.NewPlayer(call =>
        {
            call.Grant(Codes.ItemOf(HomeContent.FirstBackground), 1);
            var home = call.State.Get<HomeSection>();
            home.Setting = new HomeSettingDTO
            {
                Id = call.State.ID,
                PlayerId = call.State.ID,
                HomeBackgroundCode = HomeContent.FirstBackground,
            };
            home.Seals =
            [
                .. HomeSealDTO.DEFAULT_POSITION.Select(
                    (position, index) =>
                        new HomeSealDTO
                        {
                            Id = index + 1,
                            HomeSettingId = call.State.ID,
                            Index = index,
                            XPos = position.X,
                            YPos = position.Y,
                        }
                ),
            ];
        });
        routes.Get("players/enter_home", Enter);
    }

    static object Enter(Call call) =>
        new EnterHomeDTO
        {
            UserData = new UserDataDTO { BattlePasses = [], BattlePassTop = new BattlePassTopDTO() },
        };
}
