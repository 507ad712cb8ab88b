using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Model;

namespace Tarvo.Client.Tests.Net;

public sealed class CallTests(ServerFixture server)
{
    sealed class Caller : BaseModel
    {
        public Caller() => Proxy = new(this);

        public EntryProxy Proxy { get; }
    }

    sealed class EntryProxy(BaseModel caller) : BaseProxy(caller)
    {
        public Task<ApiAnswer<StartupDTO>> AccessPoint() => GetJson<StartupDTO>("/api/v2/systems/access_points");

        public Task<ApiAnswer<LoginDTO>> Login(string uuid) =>
            PostJson<LoginDTO>("/api/v2/users/login", new() { ["uuid"] = uuid, ["os_type"] = Caller.ClientConfig.OSType });
    }

    [Fact]
    public void AnswersWithRecordAndTime()
    {
        using var game = new TestGame(server.Address);
        var caller = game.Get<Caller>();

        var answer = game.Wait(caller.Proxy.AccessPoint());

        Assert.True(answer.IsSuccess);
        Assert.Equal(server.Address, answer.Record!.AccessPoint.ApiHost);
        Assert.Equal(new DateTime(2031, 5, 14, 12, 0, 0), ServerTime.Now);
        Assert.Equal(0, game.Wait(caller.Proxy.Login(game.Get<LoginIdModel>().UUID)).Need().UserData.Player.ID);
        Assert.True(caller.ServerConfig.AdditionalHeaders.ContainsKey("Token"));
    }
}
