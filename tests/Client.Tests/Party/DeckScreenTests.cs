/*
 * Plays the deck editor and the deck list with taps, drags and keys in a running client, and
 * compares the screen with DeckEditDialogModel and the saved presets. The tests start from
 * PartyGame's game and tap through button labels to the editor, where some empty the deck first to
 * know what each place holds. Listed and TapSeal then pick seals by whether they are in the deck.
 * The pauses between taps are part of the tests, since a quick second tap counts as the rest of a
 * double click.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Battle;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Share;
using Tarvo.Model;
using Tarvo.Presenter;
using Tarvo.Server.Content;
using Tarvo.View;

namespace Tarvo.Client.Tests.Party;

/// <summary>The deck editor and the saved decks, as a player uses them.</summary>
public sealed class DeckScreenTests(ServerFixture server) : IDisposable
{
    readonly PartyGame _party = new(server);

    Home.HomeGame Game => _party.Game;
    DeckEditDialogModel Deck => Game.Get<DeckEditDialogModel>();

    public void Dispose() => _party.Dispose();

    /// <summary>
    /// Looked up again at each use, so that a tap goes to the icon that is in the first place at
    /// that moment.
    /// </summary>
    SceneObject FirstSlot => Game.Find<DeckPreviewView>().Object.GetInChildren<InDeckFramePresenter>()!.SealIcon.Object;

    /// <summary>The first seal of the list that is in the deck, or that isn't.</summary>
    SealIconPresenter Listed(bool inDeck) =>
        Game.Find<EditSealListView>()
            .Object.GetAllInChildren<SealIconPresenter>()
            .OrderByDescending(icon => icon.Place.Position.Y)
            .First(icon => icon.CurrentSeal is { } seal && Deck.InDeck(seal) == inDeck);

    /// <summary>
    /// The pause keeps two calls in a row from being taken for a double click. Listed sorts by
    /// height with a stable sort, so icons of one row keep their order and the choice is
    /// repeatable.
    /// </summary>
    SealDTO TapSeal(bool inDeck)
    {
        var icon = Listed(inDeck);
        Game.Tap(icon.Object);
        Game.Run(.4);
        return icon.CurrentSeal!;
    }

    [Fact]
    public void Dragging_a_list_slowly_by_a_seal_doesnt_open_the_seal()
    {
        Game.TapThrough("編集");
        var list = Game.Find<EditSealListView>().Object;
        // Only an icon that nothing covers will do, because the press has to land on the seal
        // itself.
        var seal = list.GetAllInChildren<SealIconPresenter>().First(icon => Game.IsFree(icon.Object)).Place;
        var (from, open) = (seal.ToWorld(seal.Box.Center), Game.Dialogs.AllDisplayDialogs.Count);
        // 48 units in 24 frames are 2 a frame, so no single frame shows a large movement. The
        // whole way has to count.
        Game.Drag(from, from + new System.Numerics.Vector2(0, 48), frames: 24);
        Game.Run(.5);
        Assert.Equal(open, Game.Dialogs.AllDisplayDialogs.Count);

        // The same 24 frames without movement do open the seal, so it is the distance and not the
        // time that makes a drag.
        Game.Drag(from, from, frames: 24);
        Game.Run(.5);
        Assert.Equal(open + 1, Game.Dialogs.AllDisplayDialogs.Count);
    }

    [Fact]
    public void A_full_deck_says_so_and_a_seal_can_be_seen_before_it_moves()
    {
        Game.TapThrough("編集", "おまかせ", "選ぶ");
        // The automatic choice has filled the deck, so one more seal must be turned away with a
        // message.
        TapSeal(inDeck: false);
        Assert.True(Game.Sees("これ以上シールを追加できません"));
        Game.Save("deck-full");

        // The toggle is found by the label beside it, under the same parent. Once it is on, a tap
        // opens a seal's details instead of moving the seal, which is why the seal is still in the
        // deck below.
        Game.Tap(
            Game.Find<DeckEditDialogView>()
                .Object.GetAllInChildren<Tarvo.Shared.CustomToggle>()
                .First(toggle => toggle.Object.Parent!.Children.Any(part => part.Get<Label>()?.Text == "選ぶ前にくわしく見る"))
                .Object
        );
        var seal = TapSeal(inDeck: true);
        Game.Run(1);
        Game.Save("deck-detail");
        Assert.True(Deck.InDeck(seal));
        // The button that saves the deck is beneath this one: a double click here doesn't end the edit.
        var remove = Game.Labels().Last(static label => label.Text == "編成から外す").Place;
        // Worked out before the first tap, because the second has to hit the same spot after the
        // sheet has gone.
        var middle = remove.ToWorld(remove.Box.Center);
        Game.Tap(middle);
        Game.Run(.1);
        Game.Tap(middle);
        Game.Idle();
        Assert.False(Deck.InDeck(seal) || Game.Sees("編成から外す"));

        // A tap beside the sheet closes it.
        TapSeal(inDeck: false);
        Assert.True(Game.Sees("編成する"));
        Game.Tap(new System.Numerics.Vector2(900, 60));
        Game.Idle();
        // The removal left one place free, so if this tap had added the seal, the deck would be
        // full again.
        Assert.False(Game.Sees("編成する") || Deck.IsFull());

        Game.TapThrough("リンク効果一覧");
        Game.Save("deck-links");
        Assert.True(Game.Sees("1/2"));
        Game.Tap(Game.Find<LinkEffectListDialogView>().Object.FindDeep("Next")!);
        Game.Idle();
        Game.Save("deck-links-last");
        Assert.True(Game.Sees("2/2"));
        Game.TapThrough("シール");
        Game.Save("deck-link-seals");
    }

    [Fact]
    public void A_double_click_moves_one_seal_once()
    {
        Game.TapThrough("編集", "リセット", "からにする");
        var first = TapSeal(inDeck: false);
        var second = Listed(inDeck: false);
        // Taken as two taps, this would add the seal and take it out again.
        Game.DoubleClick(second.Object);
        Assert.Equal([first.Id, second.CurrentSeal!.Id, 0, 0, 0], Deck.EditDeckSeals.Select(seal => seal.Id));
        // When the first seal leaves, the second moves up under the pointer. It must survive the
        // second click.
        Game.DoubleClick(FirstSlot);
        Assert.Equal([second.CurrentSeal.Id, 0, 0, 0, 0], Deck.EditDeckSeals.Select(seal => seal.Id));

        // Players who remove one seal after another mean each click. Only the second one can be the rest of a double click.
        TapSeal(inDeck: false);
        TapSeal(inDeck: false);
        var place = FirstSlot.Place;
        // Keeps the first click of the loop apart from the taps before it.
        Game.Run(1);
        // The deck holds three seals. Click 1 removes one, click 2 is dropped as the rest of a
        // double click, and clicks 3 and 4 remove the other two.
        for (var click = 0; click < 4; click++)
        {
            Game.Tap(place.ToWorld(place.Box.Center));
            Game.Run(.05);
        }
        Assert.DoesNotContain(Deck.EditDeckSeals, seal => seal.Id != 0);

        // Players who have chosen to see a seal's details first see them after a double click too.
        Deck.UpdateShowSealDetail(true);
        // The deck is empty by now, so the details offer to add this seal.
        Game.DoubleClick(second.Object);
        Assert.True(Game.Sees("編成する"));
    }

    [Fact]
    public void Every_tap_moves_a_seal_once_whether_it_is_the_selected_one_or_not()
    {
        Game.TapThrough("編集", "リセット", "からにする");
        // The calls run from left to right. The first seal is in the deck by the second call,
        // which therefore gets the next one.
        var (first, second) = (TapSeal(inDeck: false), TapSeal(inDeck: false));
        Assert.Equal([first.Id, second.Id, 0, 0, 0], Deck.EditDeckSeals.Select(seal => seal.Id));

        // The second seal is the selected one. The first leaves, then the second from the place that it has moved up to.
        TapSlot();
        Assert.Equal([second.Id, 0, 0, 0, 0], Deck.EditDeckSeals.Select(seal => seal.Id));
        TapSlot();
        Assert.DoesNotContain(Deck.EditDeckSeals, seal => seal.Id != 0);

        var again = TapSeal(inDeck: false);
        // The deck holds just this seal, so a search for one that is in the deck can only find it.
        // The tap in the list takes it out again.
        Assert.Same(again, TapSeal(inDeck: true));
        Assert.False(Deck.InDeck(again));
        Assert.Same(again, TapSeal(inDeck: false));
        TapSlot();
        Assert.False(Deck.InDeck(again));

        Game.Press(Key.Escape);
        Game.Idle();
        Game.TapThrough("保存しない");
        Assert.False(Game.Dialogs.IsShowAnyDialog());
        // Other lists of seals don't get the deck's frames.
        Assert.Equal(SceneCategoryEnum.SCENE_CATEGORY.SealList, Game.Get<SealListModel>().CurrentSceneCategory);

        void TapSlot()
        {
            Game.Tap(FirstSlot);
            Game.Run(.4);
        }
    }

    [Fact]
    public void A_search_that_finds_no_seal_says_so_until_it_is_cleared()
    {
        Game.TapThrough("編集");
        var search = Game.Find<EditSealListView>().Object.FindDeep("SearchCover")!;
        Game.Tap(search);
        Game.Type("zzz");
        Game.Press(Key.Enter);
        Game.Idle();
        Game.Save("deck-nothing-found");
        Assert.True(Game.Sees("シールが見つかりません"));

        Game.Tap(search);
        // The field still holds the text, so it takes one Backspace for each typed letter to empty
        // it.
        foreach (var _ in "zzz")
            Game.Press(Key.Backspace);
        Game.Press(Key.Enter);
        Game.Idle();
        Assert.False(Game.Sees("シールが見つかりません"));
    }

    [Fact]
    public void A_saved_deck_is_filled_without_a_quest_overwritten_and_deleted()
    {
        var decks = Game.Get<DeckModel>();
        // Saves the party's deck as a preset, then empties that preset in the editor and has it
        // filled automatically, with no quest chosen.
        Game.TapThrough("プリセット", "シールデッキ", "保存", "編集", "リセット", "からにする", "おまかせ", "選ぶ");
        Assert.True(Deck.IsFull());
        // Three seals of one theme form a link.
        Deck.Reset();
        // Number 1 is put between the three seals of the theme, so they must link without being
        // side by side. The link below shows three seals, not four.
        foreach (var number in (int[])[13, 1, 14, 15])
            Deck.Add(Game.Get<SealModel>().GetSealByCode(Codes.Seal(number))!);
        Game.TapThrough("リンク");
        Game.Save("deck-link-tab");
        var link = Assert.Single(Game.Find<DeckPreviewView>().Object.GetAllInChildren<LinkEffectListItemPresenter>());
        Assert.Equal(3, link.Object.GetAllInChildren<SealIconPresenter>().Count());
        Game.TapThrough("保存");
        Assert.Equal(Deck.EditDeckSeals.Select(seal => seal.Id), decks.DeckPresets[0].PartySeals.Select(slot => slot.SealID));
        Game.Save("deck-presets");

        var one = Deck.EditDeckSeals[2].Id;
        Deck.SetOriginalDeckBySeals([new(one, 0)]);
        // Calls the list's presenter directly, with the one-seal deck set in the model. The preset
        // may change only after the question is confirmed.
        Game.Find<DeckListPresenter>().OnClickDeck(decks.DeckPresets[0], DeckListView.BUTTON_KIND.Copy);
        Game.Idle();
        Game.TapThrough("上書きする");
        Assert.Equal([one], decks.DeckPresets[0].PartySeals.Select(slot => slot.SealID).Where(id => id != 0));

        // The first tap is on the preset's button, the second on the button of the question that
        // follows.
        Game.TapThrough("消す", "消す");
        Assert.Empty(decks.DeckPresets);
    }

    [Fact]
    public void An_editor_that_is_sent_back_to_the_list_saves_nothing()
    {
        Game.TapThrough("プリセット", "シールデッキ", "保存", "編集", "リセット", "からにする");

        // Both ways back to the list are taken before the game runs on, and still only one dialog
        // may be left.
        Game.Find<DeckEditDialogPresenter>().ShowDeckList();
        Deck.GoDeckList();
        Game.Idle();

        Assert.False(Deck.IsDeckList);
        Assert.Single(Game.Dialogs.AllDisplayDialogs);
        Game.TapThrough("編集");
        // The deck was emptied before the editor closed. It is full when opened again, so that
        // change wasn't saved.
        Assert.True(Deck.IsFull());
    }

    [Fact]
    public void A_saved_deck_is_edited_from_the_seal_screen_and_used_in_the_party_editor()
    {
        Game.TapThrough("プリセット", "シールデッキ");
        Game.Save("deck-no-presets");
        Game.TapThrough("保存", "閉じる");
        Game.Go(SceneCodes.SealList);
        var list = Game.Get<SealListModel>();
        // Remembered before the editor opens, to compare with what the screen has after it closes.
        var selected = list.SelectedSeal;

        Game.TapThrough("デッキ一覧");
        Game.Save("deck-list");
        // Opened from the seal screen, the list has no button to use a deck. Opened from the party
        // editor, as below, it has one.
        Assert.False(Game.Sees("使う"));
        Game.TapThrough("編集", "リセット", "からにする");
        var seal = TapSeal(inDeck: false);
        Game.TapThrough("保存", "閉じる");
        Game.Save("deck-seal-screen");

        // The screen beneath gets its own list back.
        Assert.Same(selected, list.SelectedSeal);
        var other = list.FilteredSeals.First(shown => shown != selected);
        list.SelectedSeal = other;
        // A new choice in the list must reach the seal screen's own model, so the two are
        // connected again and don't just hold the same old seal.
        Assert.Same(other, Game.Get<Model.SealReinforce.SceneModel>().SelectedSeal);

        Game.GoToParty();
        Game.TapThrough("プリセット", "シールデッキ", "使う", "変える");
        Game.Idle();
        Assert.False(Game.Dialogs.IsShowAnyDialog());
        // The preset made on the seal screen replaces the party's whole deck, including the four
        // empty places.
        Assert.Equal([seal.Id, 0, 0, 0, 0], _party.Party.Party!.PartySeals.Select(slot => slot.SealID));
    }
}
