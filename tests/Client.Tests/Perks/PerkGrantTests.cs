/*
 * Plays the perk screen from levelling a unit through drawing, choosing and resetting perks to
 * arranging the party, and compares the client's models with what the server accepts. A field
 * initializer gives the player fixed amounts of items and no gems, and Enter opens the screen.
 * Tests that need open candidates draw them through the model before that. Refusals are provoked
 * by changing the server's state after the client has read it, so the client offers an action that
 * the server then turns down.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Client.Tests.Shop;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Share;
using Tarvo.Model;
using Tarvo.Players;
using Tarvo.Presenter;
using Tarvo.Presenter.PerkGrant;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.View;
using Tarvo.View.PerkGrant;

namespace Tarvo.Client.Tests.Perks;

public sealed class PerkGrantTests(ServerFixture server) : IDisposable
{
    const int Spirits = 20;

    /// <summary>Four units in the five places. Their special abilities allow perk levels up to 3.</summary>
    readonly HomeGame _game = new(server, given: player =>
    {
        player.RaiseUnits(server.World, 30);
        var items = player.Get<ItemsSection>();
        (items.FreeGems, items.PaidGems) = (0, 0);
        // The amounts of the three catalysts differ, because ChooseCatalyst recognises each one by
        // the quantity on its label. The gems are set to zero so that a draw which costs gems
        // fails until the player buys some.
        items.Amounts[PerkContent.ExpItem] = Spirits;
        (items.Amounts[PerkContent.SmallCatalyst], items.Amounts[PerkContent.RareCatalyst], items.Amounts[PerkContent.SureCatalyst]) = (
            11,
            22,
            33
        );
    });

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// One ID for each place in order, with 0 for an empty one. It reads the model, not the screen,
    /// so an arrangement that hasn't been accepted doesn't show here.
    /// </summary>
    long[] Party => [.. _game.Get<PerkGrantModel>().PerkPartyUnits.Select(static place => place.UnitId)];

    /// <summary>The unit in the last occupied place, whose button a tap finds.</summary>
    UnitDTO Unit => _game.Get<UnitModel>().GetUnitByID(Party[3])!;

    int Owned(string item) => _game.Get<ItemModel>().GetItemByCode(item)!.Quantity;

    /// <summary>
    /// Searches just the active scene, in the order of its objects. The tests pick cells and places
    /// by their index in this list.
    /// </summary>
    List<T> All<T>()
        where T : Component => [.. _game.Stage.Scenes.Active.Roots.SelectMany(static root => root.GetAllInChildren<T>())];

    void Enter()
    {
        _game.Get<TipsOpenSaveModel>().AddTipsKind(TipsEnum.TIPS_KIND.PerkGrant);
        _game.Scenes.LoadScene(SceneCodes.PerkGrant).Forget();
        _game.Settle();
        _game.Idle();
    }

    void Tap(Component part)
    {
        _game.Tap(part.Object);
        _game.Idle();
    }

    /// <summary>
    /// Finds the icon by a quantity such as "×22" and taps the presenter above the label. Single
    /// throws if two items show the same quantity.
    /// </summary>
    void ChooseCatalyst(string quantity)
    {
        _game.TapThrough("付与する");
        Tap(_game.Labels().Single(label => label.Text == quantity).Object.GetInParents<Presenter.ItemList.ItemListIconPresenter>()!);
    }

    /// <summary>
    /// Waits in steps: a picture while the draw is still being shown, then the heading of the
    /// choice, then some time more before a caller taps the candidates.
    /// </summary>
    void SeeCandidates(string picture)
    {
        _game.Run(.6);
        _game.Save(picture);
        _game.UntilSeen("天啓を選ぶ");
        _game.Run(1.5);
    }

    /// <summary>
    /// Pushes the raw events itself, because a press must last for a given time and may end without
    /// a release, as with FocusLost.
    /// </summary>
    void Hold(string text, double seconds, WindowEventKind end = WindowEventKind.PointerUp)
    {
        var place = _game.Labels().Last(label => label.Text == text).Place;
        var at = place.ToWorld(place.Box.Center);
        // Window events count their height from the top and the world counts it from the bottom,
        // so y is subtracted from the reference height: a point 100 above the lower edge is sent
        // as ReferenceHeight - 100.
        _game.Stage.Input.Push(new WindowEvent(WindowEventKind.PointerDown, at.X, Screen.ReferenceHeight - at.Y));
        _game.Run(seconds);
        _game.Save("perk-holding");
        _game.Stage.Input.Push(new WindowEvent(end, at.X, Screen.ReferenceHeight - at.Y));
        _game.Idle();
    }

    [Fact]
    public void A_unit_is_levelled_granted_a_perk_and_reset()
    {
        Enter();
        _game.Save("perk-party");
        _game.TapThrough("天啓を見る");
        // The press ends by losing the focus, not by a release, so it must neither count as a
        // click nor spend an item.
        Hold("レベルアップ", .1, WindowEventKind.FocusLost);
        Assert.Equal((Spirits, 1, 0), (Owned(PerkContent.ExpItem), Unit.PerkLevel, Unit.PerkPoint));
        // A slow click
        Hold("レベルアップ", .3);
        Assert.Equal((Spirits - 1, 1, 50), (Owned(PerkContent.ExpItem), Unit.PerkLevel, Unit.PerkPoint));

        // Holding stops at the cap: 100 and 200 points are six items.
        Hold("レベルアップ", 3);
        // The item from the slow click is one of the six: (100 + 200) / 50 = 6, which leaves 20 -
        // 6 = 14.
        Assert.Equal((Spirits - 6, 3), (Owned(PerkContent.ExpItem), Unit.PerkLevel));
        _game.Tap("レベルアップ");
        _game.UntilSeen("奥義レベルが不足しています");
        _game.Run(1);

        ChooseCatalyst("×22");
        _game.Save("perk-catalysts");
        _game.TapThrough("出る天啓を見る");
        _game.Save("perk-table");
        // Goes as far as the question about using the catalyst and backs out. The amount must stay
        // at 22 until the second attempt is confirmed.
        _game.TapThrough("閉じる", "決定", "やめる");
        Assert.Equal(22, Owned(PerkContent.RareCatalyst));
        _game.TapThrough("決定");
        _game.Tap("使う");
        _game.Run(.7);
        SeeCandidates("perk-direction");
        Assert.Equal(21, Owned(PerkContent.RareCatalyst));

        // Escape must not leave the open choice, and no sound may suggest that it did. The tap on
        // "決定" below shows that the candidates are still there, and that none is marked yet.
        _game.Press(Key.Escape);
        Assert.False(_game.Find<BackKeyPresenter>().Object.Get<AudioSource>()!.IsPlaying);
        _game.Idle();
        _game.Tap("決定");
        _game.UntilSeen("効果を選んでください");
        _game.Run(1);
        Tap(All<GrantPerkStatusCellView>()[1]);
        _game.Save("perk-select");
        _game.TapThrough("再抽選");
        _game.Save("perk-redraw");
        _game.TapThrough("再抽選する");
        SeeCandidates("perk-direction-again");
        // The first redraw was free, so the offer must be gone after it.
        Assert.False(_game.Sees("初回無料"));

        // The second time costs gems, and the player has none.
        _game.TapThrough("再抽選", "再抽選する");
        Assert.True(_game.Sees("ジェムが足りません"));
        _game.TapThrough("やめる", "やめる");

        // Read after the redraw, which replaces the candidates. The third one is expected, because
        // marking it takes the mark from the first.
        var wanted = _game.Get<PerkGrantModel>().GetPerkLevel(Unit.Id, 1)!.PerkDrawingResults[2].PassiveAbilityCode;
        Tap(All<GrantPerkStatusCellView>()[0]);
        Tap(All<GrantPerkStatusCellView>()[2]);
        _game.TapThrough("決定");
        _game.Save("perk-confirm");
        // Deciding merely opens the question. The unit has no perk until "付与する" is confirmed.
        Assert.Empty(Unit.PerkPassiveAbilityCodes);
        _game.Tap("付与する");
        _game.UntilSeen("戦力");
        _game.Run(.5);
        _game.Save("perk-kept");
        Assert.Equal([wanted], Unit.PerkPassiveAbilityCodes);

        _game.Run(1.5);
        _game.TapThrough("リセット", "外す");
        Assert.Empty(Unit.PerkPassiveAbilityCodes);
        _game.Tap("リセット");
        _game.UntilSeen("天啓が付与されていません");
    }

    [Fact]
    public void Open_candidates_are_pointed_out_and_a_table_of_three_is_not_drawn_again()
    {
        // Draws for the unit in the second place before the screen opens, so the screen must point
        // out that unit and not the one in the first place.
        _game.Wait(_game.Get<PerkGrantModel>().PerkRandomPick(PerkContent.SureCatalyst, Party[1], 1));
        Enter();
        _game.TapThrough("続きを選ぶ");
        Assert.True(_game.Sees("天啓を選ぶ"));
        Assert.Equal(Party[1], _game.Get<PerkDialogModel>().SelectedUnitID);
        Assert.False(_game.Sees("再抽選"));
    }

    [Fact]
    public void A_refused_draw_leaves_the_catalyst_dialog_open()
    {
        _game.Tolerate(nameof(ConnectionErrorException));
        Enter();
        _game.TapThrough("天啓を見る");
        ChooseCatalyst("×11");
        // Emptied after the client has read its 11 catalysts, so the client still offers the draw
        // and it is the server that refuses.
        _game.OnServer(static player => player.Get<ItemsSection>().Amounts[PerkContent.SmallCatalyst] = 0);
        _game.TapThrough("決定", "OK");
        Assert.True(_game.Sees("触媒を選ぶ"));
        _game.TapThrough("閉じる", "閉じる");
        Assert.False(_game.Dialogs.IsShowAnyDialog());
    }

    /// <summary>Draws for the first level, then opens the candidates as a returning player.</summary>
    void OpenCandidates()
    {
        _game.Wait(_game.Get<PerkGrantModel>().PerkRandomPick(PerkContent.SmallCatalyst, Unit.Id, 1));
        Enter();
        _game.TapThrough("続きを選ぶ");
    }

    PerkLevelDTO FirstLevel => _game.Get<PerkGrantModel>().GetPerkLevel(Unit.Id, 1)!;

    void OnServersFirstLevel(Action<PerkLevelDTO> change)
    {
        // Read outside the callback, so that the client's models aren't used while the server's
        // state is being changed. Index 0 is the first perk level.
        var unitId = Unit.Id;
        _game.OnServer(player => change(player.Get<PerksSection>().Levels[unitId][0]));
    }

    [Theory]
    [InlineData("決定", "付与する")]
    [InlineData("再抽選", "再抽選する")]
    public void A_refused_choice_keeps_candidates_and_mark(string button, string decision)
    {
        _game.Tolerate(nameof(ConnectionErrorException));
        OpenCandidates();
        var marked = FirstLevel.PerkDrawingResults[1].PassiveAbilityCode;
        Tap(All<GrantPerkStatusCellView>()[1]);
        // The server no longer regards the level as waiting for a choice, so both a grant and a
        // redraw are refused.
        OnServersFirstLevel(static level => level.State = PerkLevelDTO.LEVEL_STATE.Grantable);
        _game.TapThrough(button, decision, "OK");
        _game.Press(Key.Escape);
        _game.Idle();
        Assert.Equal(2, _game.Dialogs.GetDisplayDialogCount());

        OnServersFirstLevel(static level => level.State = PerkLevelDTO.LEVEL_STATE.Selecting);
        // No candidate is tapped again before this decision, so it succeeds with the right perk
        // just if the mark survived the refusal.
        _game.TapThrough("決定", "付与する");
        Assert.Equal([marked], Unit.PerkPassiveAbilityCodes);
    }

    [Fact]
    public void A_choice_that_the_server_already_has_closes_the_dialog()
    {
        OpenCandidates();
        var marked = FirstLevel.PerkDrawingResults[0].PassiveAbilityCode;
        // The server already holds the same choice as confirmed, as after a lost response.
        // Granting it again must count as success and close the candidates, not report a refusal.
        OnServersFirstLevel(level => (level.State, level.PassiveAbilityCode) = (PerkLevelDTO.LEVEL_STATE.Confirmed, marked));
        Tap(All<GrantPerkStatusCellView>()[0]);
        _game.TapThrough("決定", "付与する");
        Assert.Equal([marked], Unit.PerkPassiveAbilityCodes);
        Assert.Equal(1, _game.Dialogs.GetDisplayDialogCount());
    }

    [Fact]
    public void A_player_who_lacks_gems_for_the_last_draw_buys_them_and_then_reaches_the_limit()
    {
        _game.BeOfAge();
        _game.Wait(_game.Get<PerkGrantModel>().PerkRandomPick(PerkContent.SmallCatalyst, Unit.Id, 1));
        // One draw below the limit, so exactly one is left. The client learns of it through the
        // request that follows, before the screen opens.
        OnServersFirstLevel(static level => level.RepickCount = GameRules.MaxRepicks - 1);
        _game.Wait(_game.Get<PerkGrantModel>().GetPerkGrantDTO());
        Enter();
        _game.TapThrough("続きを選ぶ", "再抽選");
        Assert.True(_game.Sees($"-{GameRules.RepickGems}"));
        _game.TapThrough("再抽選する", "ショップへ");
        _game.TapWhenFree("ジェム 100個");
        _game.TapWhenFree("購入する");
        _game.TapWhenFree("支払う");
        _game.Read("購入が完了しました");
        _game.TapThrough("閉じる");
        // Worked out after the purchase but before the redraw: the dialog must announce this
        // amount, and the redraw must then leave it.
        var left = _game.Get<PlayerDataModel>().Gem.TotalGem - GameRules.RepickGems;
        _game.Save("perk-redraw-paid");
        Assert.Contains($"{left:N0}", _game.Texts());

        _game.TapThrough("再抽選する");
        SeeCandidates("perk-direction-last");
        Assert.Equal(left, _game.Get<PlayerDataModel>().Gem.TotalGem);
        _game.Tap("再抽選");
        _game.UntilSeen("抽選上限に達しています");
    }

    [Fact]
    public void A_refused_reset_leaves_the_perks()
    {
        _game.Tolerate(nameof(ConnectionErrorException));
        OpenCandidates();
        Tap(All<GrantPerkStatusCellView>()[0]);
        _game.TapThrough("決定", "付与する");
        _game.Run(2);
        // Makes the server refuse the reset. The unit must keep its perk, as the client may not
        // take it away before the server agrees.
        OnServersFirstLevel(static level => level.State = PerkLevelDTO.LEVEL_STATE.Grantable);
        _game.TapThrough("リセット", "外す", "OK");
        Assert.Single(Unit.PerkPassiveAbilityCodes);
        _game.TapThrough("閉じる");
        Assert.False(_game.Dialogs.IsShowAnyDialog());
    }

    [Fact]
    public void A_refused_party_stays_as_arranged_and_is_sent_with_the_next_decision()
    {
        _game.Tolerate(nameof(ConnectionErrorException));
        var before = Party;
        UnitDTO? away = null;
        Enter();
        // The server no longer has one of the player's units, so it refuses the decision about the
        // party. The unit is kept to be given back later.
        _game.OnServer(player => player.Get<UnitsSection>().Units.Remove(away = player.Get<UnitsSection>().Units[1]));
        Tap(All<PerkUnitParentView>()[0]);
        _game.TapThrough("外す", "決定", "OK");
        Assert.Equal(before, Party);

        _game.OnServer(player => player.Get<UnitsSection>().Units.Add(away!));
        // Opens the fifth place, which is empty, and decides without choosing anybody. The removal
        // from the first place can thus come only from the arrangement that was refused before.
        Tap(All<PerkUnitParentView>()[4]);
        _game.TapThrough("決定");
        Assert.Equal([0, .. before[1..]], Party);
    }

    [Fact]
    public void A_refused_level_up_is_sent_again_with_the_next_press()
    {
        _game.Tolerate(nameof(ConnectionErrorException));
        Enter();
        _game.OnServer(static player => player.Get<ItemsSection>().Amounts[PerkContent.ExpItem] = 0);
        _game.TapThrough("天啓を見る", "レベルアップ", "OK");
        // The refused press is taken back on screen, down to level 1 without points, though its
        // item is still owed.
        Assert.Equal((1, 0), (Unit.PerkLevel, Unit.PerkPoint));

        _game.OnServer(static player => player.Get<ItemsSection>().Amounts[PerkContent.ExpItem] = Spirits);
        _game.TapThrough("レベルアップ");
        // The earlier press goes out along with this one: two items give 100 points, enough for
        // level 2, and 20 - 2 = 18 remain.
        Assert.Equal((Spirits - 2, 2), (Owned(PerkContent.ExpItem), Unit.PerkLevel));
    }

    [Fact]
    public void Units_change_places_and_only_a_decision_reaches_the_server()
    {
        var before = Party;
        Enter();
        Assert.False(_game.Sees("外す"));
        Seat(0, before[2]);
        _game.Save("perk-edit");
        Assert.Equal(before, Party);
        Seat(4, before[1]);
        Tap(All<PerkUnitParentView>()[3]);
        _game.TapThrough("外す", "決定");
        // With a, b, c, d and an empty place at first, seating c in front exchanges it with a,
        // giving c, b, a, d, 0. Seating b last leaves its old place empty, and taking out the
        // fourth unit gives c, 0, a, 0, b.
        Assert.Equal([before[2], 0, before[0], 0, before[1]], Party);
        _game.Save("perk-changed");

        // Selects a place, then the unit for it. The icon is found with a DTO that carries nothing
        // but the ID.
        void Seat(int place, long unitId)
        {
            Tap(All<PerkUnitParentView>()[place]);
            Tap(All<PerkSelectUnitIconPresenter>().Single(icon => icon.EqualUnitByDTO(new() { Id = unitId })));
        }
    }
}
