/*
 * Saves formations and decks in two lists of PartiesSection, which are handled in the same way. An
 * update finds its preset by the id in the request, changes it in place, and passes it to
 * User.First before the answer. Creating adds a named preset and then runs the same step as an
 * update, SetSquads or SetSeals. Both lists draw their ids from one counter, while the limit on
 * their number applies to each list by itself.
 */
using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Api;

/// <summary>Formations and decks that the player saved under a name.</summary>
sealed class PresetsApi : IApi
{
    /// <summary>
    /// The limit that Name passes to call.Name, for formations and decks alike.
    /// </summary>
    const int NameLength = 10;

    public void Map(ApiRoutes routes)
    {
        routes.UserList("party_presets", call => Section(call).Formations);
        routes.Get("party_presets", call => call.AnswerWhole("u.party_presets"));
        routes.Parting("party_presets/create_party", CreateFormation);
        routes.Parting("party_presets/update_party", UpdateFormation);
        routes.Parting("party_presets/update_party_name", RenameFormation);
        routes.Post("party_presets/delete_party", DeleteFormation);

        routes.UserList("deck_presets", call => Section(call).Decks);
        routes.Get("deck_presets", call => call.AnswerWhole("u.deck_presets"));
        routes.Parting("deck_presets", CreateDeck);
        routes.Parting("deck_presets/update_deck", UpdateDeck);
        routes.Parting("deck_presets/update_deck_name", RenameDeck);
        routes.Post("deck_presets/delete_deck", DeleteDeck);
        routes.Post("deck_presets/auto_select", ChooseDeck);
    }

    static object CreateFormation(Call call)
    {
        var section = Section(call);
        CheckRoom(section.Formations.Count);
        // The counter is raised before use: after 4, the new preset gets 5. Deleting doesn't lower
        // it, so the id of a deleted preset isn't given out again, and no deck shares an id with a
        // formation.
        var formation = new PartyPresetDTO
        {
            ID = ++section.LastPresetID,
            Name = FreeName("編成", [.. section.Formations.Select(saved => saved.Name)]),
        };
        section.Formations.Add(formation);
        return SetSquads(call, formation);
    }

    static object UpdateFormation(Call call) => SetSquads(call, Formation(call));

    static object RenameFormation(Call call)
    {
        var formation = Formation(call);
        formation.UpdatePresetName(Name(call));
        return Answer(call, formation);
    }

    static object DeleteFormation(Call call)
    {
        // Formation throws if the id is unknown, so a repeated deletion is refused instead of
        // passing without effect.
        Section(call).Formations.Remove(Formation(call));
        return call.Answer("u.party_presets");
    }

    static Envelope SetSquads(Call call, PartyPresetDTO formation)
    {
        // Replaces all squads of the preset with those in the request, converted to their saved
        // form. Nothing of the earlier squads is merged in.
        formation.Squads = [.. call.Squads("squads").Select(SquadPresetDTO.Of)];
        return Answer(call, formation);
    }

    static Envelope Answer(Call call, PartyPresetDTO changed)
    {
        call.User.First("party_presets", changed);
        return call.Answer("u.party_presets");
    }

    static object CreateDeck(Call call)
    {
        var section = Section(call);
        CheckRoom(section.Decks.Count);
        // With three decks saved, FreeName tries the numbers 4 to 7. These are four names, of
        // which at most three can be taken, so one is left.
        var deck = new PartyDeckPresetDTO
        {
            Id = ++section.LastPresetID,
            Name = FreeName("デッキ", [.. section.Decks.Select(saved => saved.Name)]),
        };
        section.Decks.Add(deck);
        return SetSeals(call, deck);
    }

    static object UpdateDeck(Call call) => SetSeals(call, Deck(call));

    static object RenameDeck(Call call)
    {
        var deck = Deck(call);
        deck.Name = Name(call);
        return Answer(call, deck);
    }

    static object DeleteDeck(Call call)
    {
        Section(call).Decks.Remove(Deck(call));
        return call.Answer("u.deck_presets");
    }

    /// <summary>Returns a proposal, without storing it.</summary>
    static object ChooseDeck(Call call)
    {
        // Without a quest code, the builder gets null for the quest. A code that is given must
        // lead to a quest, which is loaded here.
        var quest = call.Text("quest_code") is { Length: > 0 } code ? call.World.Get<QuestMaster>(code) : null;
        var kept = call.Deck("current_deck");
        return new PartyDeckPresetDTO(PartyBuilder.Deck(call, quest, call.Int("kind", -1), kept));
    }

    static Envelope SetSeals(Call call, PartyDeckPresetDTO deck)
    {
        // The seals are replaced as a whole, so the request has to carry the complete deck and not
        // only what changed.
        deck.PartySeals = call.Deck("decks");
        return Answer(call, deck);
    }

    static Envelope Answer(Call call, PartyDeckPresetDTO changed)
    {
        call.User.First("deck_presets", changed);
        return call.Answer("u.deck_presets");
    }

    static PartiesSection Section(Call call) => call.State.Get<PartiesSection>();

    /// <summary>
    /// Callers get a preset or an exception, never null, so they can change the result without a
    /// check.
    /// </summary>
    static PartyPresetDTO Formation(Call call) =>
        Section(call).Formations.Find(preset => preset.ID == call.Long("preset_id")) ?? throw Gone();

    static PartyDeckPresetDTO Deck(Call call) => Section(call).Decks.Find(preset => preset.Id == call.Long("preset_id")) ?? throw Gone();

    /// <summary>Numbers the name by its place. After a deletion, another preset may already have that number.</summary>
    static string FreeName(string word, IReadOnlyList<string?> taken) =>
        Enumerable.Range(taken.Count + 1, taken.Count + 1).Select(number => $"{word}{number}").First(name => !taken.Contains(name));

    /// <summary>
    /// Returns the refusal instead of throwing it, so that the lookups can end in a throw
    /// expression.
    /// </summary>
    static Refusal Gone() => new("この保存データは見つかりません。");

    /// <summary>
    /// Must run before the preset is added, as it takes the count without the new one. With a limit
    /// of 20, a count of 19 passes and 20 is refused.
    /// </summary>
    static void CheckRoom(int count) => Refusal.Unless(count < GameRules.MaxPresets, "これ以上は保存できません。");

    static string Name(Call call) => call.Name("name", NameLength);
}
