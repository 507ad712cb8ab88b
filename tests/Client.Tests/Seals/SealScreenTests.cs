/*
 * Drives the seal screen and the seal album by taps on their visible labels and checks what the
 * models and the screen then show. The game takes `Provide` as the setup of its player, and some
 * tests change that state further through `Given` or `OnServer` before or after a screen opens. A
 * tap that needs the server is followed by a wait on the model, not by an immediate check.
 * `Selected` and `Book` read the current model anew at each use, so a value to compare with has to
 * be stored before the tap.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Scene;
using Tarvo.Data.Enum.Share;
using Tarvo.Data.Master;
using Tarvo.Data.Shared;
using Tarvo.Kit;
using Tarvo.Model;
using Tarvo.Model.SealPictorialBook;
using Tarvo.Presenter.SealPictorialBook;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.View;

namespace Tarvo.Client.Tests.Seals;

public sealed class SealScreenTests(ServerFixture server) : IDisposable
{
    /// <summary>
    /// xUnit builds the class anew for each test case, so each one gets a game of its own and
    /// nothing a test does to its player reaches the next.
    /// </summary>
    readonly HomeGame _game = new(server, given: player => Provide(player, server.World));

    public void Dispose() => _game.Dispose();

    /// <summary>Gives the player many seals, but not all, and plenty of materials to raise them.</summary>
    static void Provide(PlayerState player, GameWorld world)
    {
        var seals = player.Get<SealsSection>().Seals;
        var items = player.Get<ItemsSection>().Amounts;
        // Leaving out ids divisible by 4 keeps some seals unowned: ids 1, 2, 3, 5, 6, 7 are taken,
        // 4 and 8 are not.
        foreach (var master in world.Rows<SealMaster>().Where(static master => master.Id % 4 != 0).Take(40).ToArray())
        {
            // A seal that the player already has keeps its level and isn't added twice. For a new
            // one, id 9 gives 9 % 5 = 4, thus level 5 with 4 limit breaks, and id 10 gives level 1
            // with none.
            if (seals.TrueForAll(seal => seal.SealCode != master.Code))
                seals.Add(
                    new SealDTO
                    {
                        Id = 1000 + seals.Count,
                        SealCode = master.Code,
                        Level = 1 + (int)master.Id % 5,
                        LimitBreakCount = (int)master.Id % 5,
                    }
                );
            // This stands outside the condition, so seals the player already had get their pieces
            // too.
            items[Codes.PieceOf(master.Code)] = 5;
        }
        items[Codes.SealCoin] = 1_000_000;
    }

    /// <summary>
    /// Fetched from the model at each call. The tests compare it with an earlier result, which
    /// works only because a raise puts another object in the model instead of changing the old one.
    /// </summary>
    SealDTO Selected => _game.Get<Model.SealReinforce.SceneModel>().SelectedSeal!;

    [Fact]
    public void Seals_rise_by_levels_and_break_their_limits()
    {
        _game.TapThrough("シール");
        _game.Save("seals");
        var before = Selected;
        _game.TapThrough("レベルアップ");
        Assert.Equal((before.SealCode, before.Level + 1), (Selected.SealCode, Selected.Level));

        _game.TapThrough("限界突破");
        _game.Save("seals-limit-break");
        // The first tap on the label only opens a question, so the count must not have moved yet.
        // The same label inside the dialog is what spends the material.
        Assert.Equal(before.LimitBreakCount, Selected.LimitBreakCount);
        _game.TapThrough("やめる");
        Assert.Equal(before.LimitBreakCount, Selected.LimitBreakCount);
        _game.TapThrough("限界突破");
        _game.Tap("限界突破");
        // The new count comes with the server's answer, so the test polls for it. The limit is
        // exactly one more than before, although the dialog was opened twice.
        _game.Until(() => Selected.LimitBreakCount == before.LimitBreakCount + 1, "the server");
        _game.Run(.5);
        _game.Save("seals-broken");
        _game.Run(1.5);
        _game.Tap(_game.Find<SealReinforceView>().Object.FindDeep("FavoriteToggle")!);
        // Compares with the earlier state rather than with true, so it holds whether or not the
        // seal began as a favorite.
        _game.Until(() => Selected.IsFavorite != before.IsFavorite, "the server");
        _game.TapThrough("リンク");
        _game.TapThrough("閉じる");
        _game.TapThrough("入手できる場所");
        _game.Save("seals-places");

        // After going to one of the places, the player finds the seal and its places again.
        _game.TapThrough("シールの小袋");
        Assert.Equal(SceneCodes.Gacha, _game.Scenes.CurrentSceneCode);
        _game.Wait(_game.Scenes.LoadPrevScene());
        _game.Settle();
        _game.Idle();
        _game.Save("seals-again");
        // The screen is loaded again on the way back, so both the selection and the open list of
        // places have to be restored, not merely left standing.
        Assert.Equal(before.SealCode, Selected.SealCode);
        Assert.True(_game.Sees("シールの小袋"));
        _game.TapThrough("閉じる");
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }

    [Fact]
    public void Each_tap_raises_a_seal_by_one_level_up_to_its_stamp_and_the_last_break_offers_no_further_one()
    {
        // With one seal left, the selected one is certain to be the one at the highest limit
        // break. `RemoveRange` needs a list with at least one seal: for a single one it removes
        // nothing, for an empty one it would throw.
        _game.Given(static player =>
        {
            var seals = player.Get<SealsSection>().Seals;
            seals.RemoveRange(1, seals.Count - 1);
            seals[0].LimitBreakCount = StickerContent.MaxLimitBreak;
        });
        _game.TapThrough("シール");
        _game.TapThrough("限界突破");
        // At the highest limit break the button must open no question.
        Assert.False(_game.Dialogs.IsShowAnyDialog());

        var (level, next) = (Selected.Level, _game.Find<SealReinforceView>().Object.FindDeep("連打")!);
        var here = next.Place.ToWorld(next.Place.Box.Center);
        // A drag from a point to the same point is a press held still. Held for 150 frames, it may
        // raise the seal by one level at most, so holding doesn't repeat the raise.
        _game.Drag(here, here, frames: 150);
        _game.Idle();
        Assert.InRange(Selected.Level, level, level + 1);
        RaiseTo(StickerContent.StampLevel);
        _game.UntilSeen("スタンプをもらった！");
        _game.Run(2);
        _game.Save("seals-stamp");
        Assert.Equal(StickerContent.StampLevel, Selected.Level);
        _game.TapThrough("OK");
        // The cap is read from the master of the seal's current limit break, so this goal depends
        // on the count set at the start.
        RaiseTo(Selected.NowLimitBreakMaster!.MaxLevel);
        _game.UntilSeen("いちばん上のレベルです。");
        _game.Run(1);
        _game.Save("seals-last");

        // Taps once for each missing level and waits for the answer before the next tap: from 3 to
        // 5 that is two taps. It does nothing if the goal is already reached, and it overwrites
        // the outer `level`, which the wait compares with. The check after the wait catches a tap
        // that raises by two.
        void RaiseTo(int goal)
        {
            while (Selected.Level < goal)
            {
                level = Selected.Level;
                _game.Tap(next);
                _game.Until(() => Selected.Level > level, "the next level");
                Assert.Equal(level + 1, Selected.Level);
            }
        }
    }

    [Theory]
    [InlineData(3, "NormalLimitBreak")]
    [InlineData(4, "NormalToEXLimitBreak")]
    [InlineData(5, "EXLimitBreak")]
    public void Each_kind_of_limit_break_has_its_own_animation(int before, string state)
    {
        // Set on all seals, so it doesn't matter which one the screen selects.
        _game.Given(player => player.Get<SealsSection>().Seals.ForEach(seal => seal.LimitBreakCount = before));
        // From 5 breaks on, the button on the screen bears another label, while the one that
        // confirms in the dialog stays the same.
        _game.TapThrough("シール", before < 5 ? "限界突破" : "EX限界突破");
        _game.Tap("限界突破");
        var animator = _game.Find<SealReinforceView>().LimitBreakAnimator;
        // The order of the waits matters. The animator may be idle before the show as well, so the
        // test must see the named state first; only then does its time count and does "Idle" mean
        // the end.
        _game.Until(() => animator.Current().Is(state), "the show");
        _game.Until(() => animator.Current().Time > .7f, "its last word");
        _game.Save("seals-" + state);
        _game.Until(() => animator.Current().Is("Idle"), "its end");
        Assert.Equal(before + 1, Selected.LimitBreakCount);
    }

    [Fact]
    public void The_header_leads_over_to_the_units()
    {
        _game.TapThrough("シール");
        // Comparing the whole list also fixes the number of buttons at two and their order. The
        // first, for the screen that is already open, can't be pressed.
        Assert.Equal(
            [false, true],
            _game.Find<SealMenuButtonsView>().Object.GetAllInChildren<Tarvo.Shared.CustomButton>().Select(button => button.Interactable)
        );
        _game.TapThrough("ユニット強化");
        Assert.Equal(SceneCodes.UnitList, _game.Scenes.CurrentSceneCode);
    }

    /// <summary>
    /// The album's model and the seal screen's model are both called `SceneModel`. The plain name
    /// means the album's here, which is why `Selected` spells out part of the namespace.
    /// </summary>
    SceneModel Book => _game.Get<SceneModel>();

    [Fact]
    public void The_albums_pages_can_be_turned_and_its_seals_viewed()
    {
        _game.TapThrough("シール図鑑");
        _game.Save("album");
        Assert.Equal(1, Book.CurrentTurnCount);
        _game.Tap(_game.Find<TurnPagePresenter>().Object.FindDeep("Next")!);
        _game.Idle();
        Assert.Equal(2, Book.CurrentTurnCount);
        _game.Stage.Input.Push(new WindowEvent(WindowEventKind.Wheel, 960, 540, Wheel: -1));
        _game.Idle();
        // A single notch of the wheel with a negative value turns one page forward, from 2 to 3.
        Assert.Equal(3, Book.CurrentTurnCount);
        // One two-finger swipe that loses speed.
        for (var speed = .8f; speed > .01f; speed *= .95f)
        {
            _game.Stage.Input.Push(new WindowEvent(WindowEventKind.Wheel, 960, 540, Wheel: speed));
            _game.Run(.02);
        }
        _game.Idle();
        // The loop sends 86 events, from .8 down to just above .01, which add up to almost 16.
        // They still count as one gesture and turn one page back, from 3 to 2.
        Assert.Equal(2, Book.CurrentTurnCount);
        _game.TapThrough("裏を見る");
        _game.Save("album-back");
        _game.TapThrough("裏を見る");

        _game.TapThrough("全て");
        // Choosing a category starts again at the first page.
        Assert.Equal((SealEnum.CATEGORY.All, 1), (Book.CurrentCategory, Book.CurrentTurnCount));
        _game.Get<FilterSortModel>().SetSortKind(FilterSortEnum.SORT_KIND.ThreeDeadLock);
        // The sort kind was set on the filter's model directly, so the album has to be told to
        // build its pages again.
        Book.SetFilteredMasters();
        _game.Idle();
        _game.Save("album-volumes");
        Assert.True(Book.IsThreeDeadlockSort);
        var (volume, lines) = Book.GetLines(1);
        Assert.Equal((1, SceneModel.LINE_CONTENT_NUM), (volume, lines.Count));

        // A cell has a master even if the player lacks the seal, so ownership is judged by `Seal`.
        // The drawn cell is then found by that master, which works because page 1 is the one on
        // the screen.
        var owned = lines.SelectMany(static line => line).First(static cell => cell.Seal is not null).Master!;
        var cells = _game.Find<SealListPresenter>().Object.GetAllInChildren<SealPresenter>();
        _game.Tap(cells.First(cell => cell.CurrentSealMaster == owned).Object);
        _game.Idle();
        _game.Save("album-look");
        Assert.True(_game.Sees(owned.Name) && _game.Sees(owned.Description));
        _game.TapThrough("入手できる場所");
        _game.TapThrough("閉じる");
        Assert.True(_game.Sees("ながめる"));
        _game.TapThrough("ながめる");
        _game.Run(1);
        _game.Save("album-preview");
        Assert.True(Book.ShowSealPreview);
        _game.TapThrough("傾ける");
        Assert.True(_game.Sees("このパソコンは傾きを読み取れません"));
        // The second click of the pair falls where the controls have just been hidden. It must not
        // bring them back, whereas the single tap further down must.
        _game.DoubleClick(_game.Labels().Last(static label => label.Text == "隠す").Object);
        Assert.False(_game.Sees("戻る"));
        _game.Tap(new System.Numerics.Vector2(200, 400));
        _game.Run(.5);
        Assert.True(_game.Sees("戻る"));
        _game.Press(Key.Escape);
        _game.Run(.5);
        _game.Idle();
        // Escape leaves only the preview: the dialog with the seal's name is still open beneath
        // it.
        Assert.False(Book.ShowSealPreview);
        Assert.True(_game.Sees(owned.Name));

        // The seal and its places are open again after a visit to one of them.
        _game.TapThrough("入手できる場所");
        _game.Save("album-places");
        _game.TapThrough("シールの小袋");
        Assert.Equal(SceneCodes.Gacha, _game.Scenes.CurrentSceneCode);
        _game.Wait(_game.Scenes.LoadPrevScene());
        _game.Settle();
        _game.Idle();
        _game.Save("album-again");
        _game.TapThrough("閉じる");
        Assert.True(_game.Sees("ながめる"));
        _game.Press(Key.Escape);
        _game.Idle();
        // Closing the last dialog also has to clear the selection, or the album would still hold a
        // seal that nobody looks at.
        Assert.Null(Book.SelectedSeal);
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }

    [Fact]
    public void The_albums_search_explains_itself_on_the_screen()
    {
        _game.TapThrough("シール図鑑", "三すくみ", "五十音順", "決定");
        _game.Tap(_game.Find<FilterSortView>().Object.FindDeep("SearchCover")!);
        _game.Run(.2);
        _game.Save("album-search");
        var note = _game.Find<ToastFrame>().Place;
        // Checks that the toast's corner isn't cut off at the edge where Y is 0.
        Assert.True(note.ToWorld(note.Box.Min).Y > 0);
    }

    [Fact]
    public void After_a_look_at_a_quest_among_a_seals_places_both_dialogs_reopen()
    {
        _game.TapThrough("シール図鑑");
        var lookup = _game.Get<ReverseLookupDataModel>();
        var cell = _game
            .Find<SealListPresenter>()
            .Object.GetAllInChildren<SealPresenter>()
            .First(cell =>
            {
                // The search fills the shared lookup model for one cell after another and stops at
                // the first with an active quest. `Quest` thus reads the places of the cell that
                // was found.
                _game.Wait(lookup.Initialize(cell.CurrentSealMaster, isSealReinforce: false));
                return Quest() is not null;
            });
        _game.Tap(cell.Object);
        _game.Idle();
        _game.TapThrough("入手できる場所");
        _game.Save("album-quests");

        _game.TapThrough(Quest()!);
        // The quest's dialog takes the place of the earlier ones. Escape must bring back the
        // places, closing those the seal, and closing that must leave no dialog.
        Assert.True(_game.Sees("ストーリーへ"));
        _game.Press(Key.Escape);
        _game.Idle();
        _game.TapThrough("閉じる");

        Assert.True(_game.Sees("ながめる"));
        _game.TapThrough("閉じる");
        Assert.False(_game.Dialogs.IsShowAnyDialog());

        // Reads the list at each call, so its result follows the latest lookup. It is null when no
        // active quest is among the places.
        string? Quest() =>
            lookup.ReverseLookupInfoViewDataList.FirstOrDefault(place => place is { PlaceKind: PLACE_KIND.QUEST, IsActive: true })?.Name;
    }

    [Fact]
    public void The_cost_of_a_level_follows_the_bag_while_the_screen_is_open()
    {
        _game.TapThrough("シール");
        _game.OnServer(static player => player.Get<ItemsSection>().Amounts[Codes.SealCoin] = 7);
        // The change was made on the server behind the client's back. This unrelated call gives
        // the client an answer from which it can learn the new amount.
        _game.Wait(_game.Get<Model.Shop.SceneModel>().GetShops());
        _game.Idle();
        Assert.Contains("7", _game.Find<SealReinforceView>().Object.GetAllInChildren<Label>().Select(static label => label.Text));
        _game.Tap("レベルアップ");
        _game.UntilSeen("アイテムが不足しています");
    }

    [Fact]
    public void A_limit_break_supports_the_units_at_once()
    {
        // At 0 breaks every seal can still be broken, whatever `Provide` gave it.
        _game.Given(static player => player.Get<SealsSection>().Seals.ForEach(static seal => seal.LimitBreakCount = 0));
        _game.TapThrough("シール");
        _game.Get<SealListModel>().SelectedSeal = _game
            .Get<SealModel>()
            .Seals.First(static seal => seal.SealMaster.Kind == SealEnum.KIND.Offense);
        _game.Idle();
        // Adds up the power afresh at each call, so the wait below notices as soon as the units
        // gain from the seal, without a change of screen.
        int Power() => _game.Get<UnitModel>().Units.Sum(static unit => unit.GetPower());
        var before = Power();

        _game.TapThrough("限界突破");
        _game.Tap("限界突破");

        _game.Until(() => Power() > before, "the seal's support");
    }

    [Fact]
    public void A_seal_that_only_journeys_bring_has_no_place_to_go_to()
    {
        _game.TapThrough("シール図鑑", "全て");
        var letter = Codes.Seal(Stickers.LostLetter);
        // Looks for the seal among the cells on the screen, so each turn has to be drawn before
        // the next look.
        while (Cell() is null)
            TurnPage();
        _game.Tap(Cell()!.Object);
        _game.Idle();
        _game.Save("album-without-places");

        _game.Tap("入手できる場所");

        _game.UntilSeen("いまはクエスト・ショップ・ガチャでは手に入りません");
        // Only the seal's own dialog is open: the button answers with a message instead of an
        // empty list.
        Assert.Equal(1, _game.Dialogs.GetDisplayDialogCount());

        SealPresenter? Cell() =>
            _game
                .Find<SealListPresenter>()
                .Object.GetAllInChildren<SealPresenter>()
                .FirstOrDefault(cell => cell.CurrentSealMaster?.Code == letter);

        void TurnPage()
        {
            // Ends the search with a failure on the last page, where the loop above would
            // otherwise go on forever if the seal were missing.
            Assert.True(Book.IsCanNextTurnPage);
            Book.NextPage(1);
            _game.Idle();
        }
    }

    [Fact]
    public void The_newest_volume_keeps_room_for_seals_to_come()
    {
        _game.TapThrough("シール図鑑");
        // Asks the model for each page and stops at the first with a cell that has no master.
        // Nothing is read from the screen meanwhile, so it is enough to let it catch up once
        // afterwards.
        while (Book.GetLines(Book.CurrentTurnCount).Lines.All(static line => line.All(static cell => cell.Master is not null)))
            Book.NextPage(1);
        _game.Idle();
        _game.Save("album-to-come");

        _game.Tap(
            _game
                .Find<SealListPresenter>()
                .Object.GetAllInChildren<SealPresenter>()
                .First(static cell => cell.CurrentSealMaster is null)
                .Object
        );

        _game.UntilSeen("このシールはまだ島に届いていません。");
        // Pages can't be swiped while the message is open, and can be again once it is closed.
        Assert.False(Book.CanSwipe);
        _game.Idle();
        _game.TapThrough("OK");
        Assert.True(Book.CanSwipe);
    }

    [Fact]
    public void The_rarest_copies_are_spent_only_after_a_confirmation()
    {
        var rarest = server.World.Rows<SealMaster>().First(static master => master.Rarity == (int)SealEnum.RARITY.UR).Code;
        _game.Given(player =>
        {
            // Turns the first seal into one of the rarest with no breaks and a single piece, which
            // makes the next break possible exactly once.
            player.Get<SealsSection>().Seals[0].SealCode = rarest;
            player.Get<SealsSection>().Seals[0].LimitBreakCount = 0;
            player.Get<ItemsSection>().Amounts[Codes.PieceOf(rarest)] = 1;
        });
        _game.TapThrough("シール");
        _game.Get<SealListModel>().SelectedSeal = _game.Get<SealModel>().GetSealByCode(rarest);
        _game.Idle();

        Break("やめる");
        // Declining the extra question must leave the count at 0, and the piece must remain for
        // the second attempt.
        Assert.Equal((rarest, 0), (Selected.SealCode, Selected.LimitBreakCount));

        Break("使う");
        _game.Until(() => Selected.LimitBreakCount == 1, "the server");

        // Goes through both questions: the usual one of a limit break, then the warning about the
        // precious item, to which it gives the answer.
        void Break(string answer)
        {
            _game.TapThrough("限界突破");
            _game.Tap("限界突破");
            _game.UntilSeen("貴重なアイテム");
            _game.TapWhenFree(answer);
            _game.Idle();
        }
    }
}
