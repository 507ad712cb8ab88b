/*
 * Carries out a list of player actions in one game, then checks that its screens match those of a
 * newly started game. Each entry pairs a place with a delegate that expects to start there. The
 * test visits the place, acts, waits and saves under the place's name. All entries run in list
 * order on the same player, so what one spends or earns carries over to the next.
 * Comparison.AssertNothingIsStale receives the whole loop as a single deed and compares once, at
 * the end.
 */
using Tarvo.Client.Tests.Home;
using Tarvo.Client.Tests.Shop;
using Tarvo.Kit;
using Tarvo.Model;
using Tarvo.View.Home;

namespace Tarvo.Client.Tests.Ways;

/// <summary>The player's actions in one place show in all others.</summary>
public sealed class DeedTests(ServerFixture server)
{
    /// <summary>
    /// Place is the name passed to Visit and need not be unique: "home" stands here five times,
    /// once for each action that starts there.
    /// </summary>
    static readonly (string Place, Action<HomeGame> Do)[] _deeds = [("home", static game =>
        {
            game.TapThrough("おみくじ");
            game.Tap(game.Stage.Scenes.Find("gacha_0009_x1")!);
            game.Run(3);
            game.SeeRewards();
        }), ("home", static game =>
        {
            game.Tap(game.Find<PlayerInfoView>().Object.GetInChildren<AmountChip>()!.Plus);
            game.Idle();
            game.TapThrough("使う", "回復する");
        }), ("home", static game =>
        {
            game.OpenGemShop();
            game.Order("旅立ちのお弁当");
            game.TapWhenFree("支払う");
            game.Read("購入が完了しました");
        }), ("home", static game =>
        {
            game.TapPart("プレゼント");
            game.TapWhenFree("受け取る");
            game.SeeRewards();
        }), ("home", static game =>
        {
            game.TapPart("ミッション");
            game.TapWhenFree("受け取る");
            game.SeeRewards();
        }), ("units", static game =>
        {
            game.TapThrough("レベルアップ", "スター", "スター解放");
            game.Run(5);
            game.TapThrough("スキル", "スキル強化");
            game.Run(3);
        }), ("seals", static game =>
        {
            game.TapThrough("レベルアップ", "限界突破", "限界突破");
            game.Run(6);
        }), ("shop", static game =>
        {
            game.TapGoods("焼きたてパン");
            game.TapWhenFree("購入する");
            game.SeeRewards(0);
        }), ("gacha", static game =>
        {
            game.TapThrough("無料", "引く");
            game.TapWhenFree("スキップ");
            // The number of clicks isn't fixed, so this polls: every half second it taps if the
            // prompt is visible, and stops once the state has reached ShowResult or gone past it.
            game.Until(
                () =>
                {
                    game.Run(.5);
                    if (game.Sees("クリックで次へ"))
                        game.Tap(new System.Numerics.Vector2(300, 500));
                    return game.Get<GachaResultSceneModel>().State >= GachaResultSceneModel.StateEnum.ShowResult;
                },
                "the result"
            );
            game.Run(2);
        }), ("bag", static game =>
        {
            // Selects through the model instead of a tap. First throws if the player owns no item
            // box.
            game.Get<Tarvo.Model.ItemList.SceneModel>()
                .SetSelectItem(game.Get<ItemModel>().GetItemList().First(static item => item.ItemMaster.IsItemBox));
            game.Idle();
            game.TapThrough("使う", "開ける", "開ける");
            // This question doesn't have to appear, so it is answered only when its text is
            // visible.
            if (game.Sees("貴重なアイテム"))
                game.TapThrough("使う");
            game.SeeRewards(0);
        }), ("perks", static game => game.TapThrough("天啓を見る", "レベルアップ", "レベルアップ")), ("journey", static game => game.TapThrough("パン屋までひとっ走り", "おまかせ", "出発"))];

    [Fact]
    public void Actions_in_one_place_show_in_all_others() => Comparison.AssertNothingIsStale(server, static game =>
        {
            game.BeOfAge();
            foreach (var (place, deed) in _deeds)
            {
                game.Visit(place);
                deed(game);
                game.Idle();
                game.Save($"deed-{place}");
                game.Rest();
            }
        });
}
