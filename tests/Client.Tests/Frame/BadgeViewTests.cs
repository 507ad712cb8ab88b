/*
 * Drives a badge as the player sees it. `Badge` sets the server clock to noon, attaches the badge
 * to a button and shows it; the tests then call one of its `Use` methods and read the text, the
 * position or the click. The badge is on screen before it gets its content, so each change must
 * take effect on a live badge.
 */
using System.Numerics;
using Mirel.Engine;
using R3;
using SkiaSharp;
using Tarvo.Data;
using Tarvo.Data.Enum;
using Tarvo.View;

namespace Tarvo.Client.Tests.Frame;

public sealed class BadgeViewTests : GameTest
{
    static readonly DateTime _noon = new(2031, 5, 14, 12, 0, 0);

    BadgeView Badge(params BadgeView.SpriteSet[] pictures)
    {
        ServerTime.Set(_noon);
        var badge = new BadgeView { SpriteSets = pictures };
        Show(Ui.Secondary("おつかい").Marked(badge));
        return badge;
    }

    /// <summary>
    /// 60 minutes with 55 gone leave 00:05:00. 1530 minutes with 30 gone leave 1500, which must
    /// read 25:00:00 and not start again after a day.
    /// </summary>
    [Theory]
    [InlineData(60, 55, "00:05:00")]
    [InlineData(25 * 60 + 30, 30, "25:00:00")]
    public void A_journey_counts_down_over_days(int minutes, int gone, string left)
    {
        Badge().UseJourneyTimer(JourneyEnum.STATUS.OnJourney, minutes, _noon.AddMinutes(-gone));
        Assert.True(Game.Sees(left));
    }

    [Fact]
    public void An_ended_journey_is_marked_as_over_and_the_next_mark_takes_its_place()
    {
        var badge = Badge();
        badge.ColorChangeTimeThreshold = 600;
        badge.UseJourneyTimer(JourneyEnum.STATUS.OnJourney, 60, _noon.AddMinutes(-55));
        Assert.True(Game.Sees("<color=red>00:05:00</color>"));
        // Begun at 11:05 and 60 minutes long, the journey ends exactly at 12:05, so nothing is
        // left. The game then runs a little over a second to let the timer catch up.
        ServerTime.Set(_noon.AddMinutes(5));
        Game.Run(1.1);
        Assert.True(Game.Sees("完了") && !Game.Sees("00:0"));
        badge.UseText("3", "{0}+");
        Assert.True(Game.Sees("3+") && !Game.Sees("完了"));
        // The format must not be applied here, or its plus sign would stand alone.
        badge.UseText("", "{0}+");
        Assert.False(Game.Sees("+"));
    }

    [Fact]
    public void Pictures_move_the_badge_from_where_it_was_put()
    {
        var sprite = new Sprite(Texture.Solid(SKColors.Red));
        var badge = Badge(new("a", sprite, new(10, 0)), new("b", sprite, new(0, 5)));
        var start = badge.InitialParentStartPos!.Value;
        Assert.True(badge.UseImage("a") && badge.UseImage("b"));
        // The offset of `b` counts from the start position. Adding it to the (10, 0) of `a` would
        // give (10, 5).
        Assert.Equal(start + new Vector2(0, 5), badge.ParentRectTransform!.AnchoredPosition);
        Assert.False(badge.UseImage("c"));
        badge.UseNew();
        Assert.Equal(start, badge.ParentRectTransform!.AnchoredPosition);
    }

    [Fact]
    public void A_press_on_a_mark_reaches_its_button_even_where_the_mark_sticks_out()
    {
        var (button, badge, clicks) = (Ui.Secondary("ガチャ").Sized(300, 100), new BadgeView(), 0);
        button.Clicked.Subscribe(_ => clicks++);
        Show(button.Marked(badge));
        badge.UseNew();
        // This point is 20 inside the right edge but 12 beyond the box vertically, so the button's
        // own area doesn't cover it.
        Game.Tap(button.Place.ToWorld(button.Place.Box.Max + new Vector2(-20, 12)));
        Assert.Equal(1, clicks);
    }
}
