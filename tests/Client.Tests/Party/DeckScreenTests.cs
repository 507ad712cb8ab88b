using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Battle;
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.Presenter;
using Tarvo.View;

namespace Tarvo.Client.Tests.Party;

/// <summary>The deck editor and the saved decks, as a player uses them.</summary>
public sealed class DeckScreenTests(ServerFixture server) : IDisposable
{
    readonly PartyGame _party = new(server);

    Home.HomeGame Game => _party.Game;
    DeckEditDialogModel Deck => Game.Get<DeckEditDialogModel>();

    public void Dispose() => _party.Dispose();

    /// <summary>Taps the first seal of the list that is in the deck, or that isn't.</summary>
    SealDTO TapSeal(bool inDeck)
    {
        var icon = Game.Find<EditSealListView>()
            .Object.GetAllInChildren<SealIconPresenter>()
            .OrderByDescending(icon => icon.Place.Position.Y)
            .First(icon => icon.CurrentSeal is { } seal && Deck.InDeck(seal) == inDeck);
        Game.Tap(icon.Object);
        Game.Run(.4);
        return icon.CurrentSeal!;
    }

    [Fact]
    public void A_full_deck_says_so_and_a_seal_can_be_seen_before_it_moves()
    {
        Game.TapThrough("編集", "おまかせ", "えらぶ");
        TapSeal(inDeck: false);
        Assert.True(Game.Sees("これ以上シールを追加できません"));
        Game.Save("deck-full");

        Game.Tap(
            Game.Find<DeckEditDialogView>()
                .Object.GetAllInChildren<Tarvo.Shared.CustomToggle>()
                .First(toggle => toggle.Object.Parent!.Children.Any(part => part.Get<Label>()?.Text == "えらぶ前に くわしく見る"))
                .Object
        );
        var seal = TapSeal(inDeck: true);
        Game.Run(1);
        Game.Save("deck-detail");
        Assert.True(Deck.InDeck(seal));
        Game.TapThrough("編成から外す");
        Assert.False(Deck.InDeck(seal) || Game.Sees("編成から外す"));

        // A tap beside the sheet puts it away.
        TapSeal(inDeck: false);
        Assert.True(Game.Sees("編成する"));
        Game.Tap(new System.Numerics.Vector2(900, 60));
        Game.Idle();
        Assert.False(Game.Sees("編成する") || Deck.IsFull());

        Game.TapThrough("リンク効果一覧");
        Game.Save("deck-links");
        Game.TapThrough("シール");
        Game.Save("deck-link-seals");
    }

    [Fact]
    public void A_saved_deck_is_edited_from_the_seal_screen_and_used_in_the_party_editor()
    {
        Game.TapThrough("プリセット", "シールデッキ");
        Game.Save("deck-no-presets");
        Game.TapThrough("保存", "とじる");
        Game.Go(SceneCodes.SealList);
        var list = Game.Get<SealListModel>();
        var selected = list.SelectedSeal;

        Game.TapThrough("デッキ一覧");
        Game.Save("deck-list");
        Assert.False(Game.Sees("つかう"));
        Game.TapThrough("編集", "リセット", "からにする");
        var seal = TapSeal(inDeck: false);
        Game.TapThrough("保存", "とじる");
        Game.Save("deck-seal-screen");

        // The screen below has its own list again.
        Assert.Same(selected, list.SelectedSeal);
        var other = list.FilteredSeals.First(shown => shown != selected);
        list.SelectedSeal = other;
        Assert.Same(other, Game.Get<Model.SealReinforce.SceneModel>().SelectedSeal);

        Game.GoToParty();
        Game.TapThrough("プリセット", "シールデッキ", "つかう", "かえる");
        Game.Idle();
        Assert.False(Game.Dialogs.IsShowAnyDialog());
        Assert.Equal([seal.Id, 0, 0, 0, 0], _party.Party.Party!.PartySeals.Select(slot => slot.SealID));
    }
}
