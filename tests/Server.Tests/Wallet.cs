using Tarvo.Server.State;

namespace Tarvo.Server.Tests;

static class Wallet
{
    /// <summary>Gives a player items that a test needs, without playing for them.</summary>
    public static Task Give(this TestServer server, long player, params (string Code, int Amount)[] items) =>
        server
            .Get<PlayerStore>()
            .Change(player, state =>
            {
                foreach (var (code, amount) in items)
                    state.Get<ItemsSection>().Amounts[code] = amount;
            });
}
