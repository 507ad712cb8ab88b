/*
 * Checks when a gacha button offers a free draw, by comparing the last discounted draw with the
 * reset hours at a time fixed by World.
 */
using Tarvo.Data.DTO;
using Tarvo.Data.Json;
using Tarvo.Data.Master;

namespace Tarvo.Data.Tests;

public sealed class GachaButtonTests
{
    /// <summary>
    /// After a draw at 04:30, hour 4 next passes on the following day, but with "4,16" the reset at
    /// 16:00 already frees it the same day. With no reset hours it never returns; with no earlier
    /// draw it is free at once.
    /// </summary>
    [Theory]
    [InlineData("4", "2024-05-01T04:30:00+09:00", 1, 23, false)]
    [InlineData("4", "2024-05-01T04:30:00+09:00", 2, 3, false)]
    [InlineData("4", "2024-05-01T04:30:00+09:00", 2, 5, true)]
    [InlineData("4,16", "2024-05-01T04:30:00+09:00", 1, 23, true)]
    [InlineData("", "2024-05-01T04:30:00+09:00", 9, 0, false)]
    [InlineData("", "", 1, 0, true)]
    public void A_free_draw_returns_at_the_reset_hours(string hours, string lastAt, int day, int hour, bool free)
    {
        var button = new GachaButtonMaster { ResetTimeStrings = hours, FirstRequires = [new() { ItemAmount = 0 }] };
        var gacha = RecordJson.Read<GachaDTO>($$"""{"last_discount_picked_at":"{{lastAt}}"}""");
        using var world = new World($"2024-05-0{day}T{hour:00}:00:00");

        Assert.Equal(free, button.isFree(gacha));
        Assert.True(button.isDiscount(null));
        // A price above zero is never free, even without any earlier draw.
        Assert.False(new GachaButtonMaster { FirstRequires = [new() { ItemAmount = 1 }] }.isFree(null));
    }
}
