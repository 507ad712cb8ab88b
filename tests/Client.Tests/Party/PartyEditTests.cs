/*
 * Plays the party editor as a player would, with taps on labels, drags between places and keys,
 * then compares the screen with the models behind it. The tests reach the game through a PartyGame
 * and share the Cell helper, which finds a unit's icon in the selection list. The order of taps
 * matters: "おまかせ" and "編成する" fill the squads, a tap on a place opens the list, and "決定" confirms
 * the choice and closes it. Between steps the tests let the game come to rest, because positions
 * are read from what is on screen at that moment.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;
using Tarvo.Model;
using Tarvo.Presenter;
using Tarvo.View;
using Tarvo.View.PartyEdit;
using PartyIndex = Tarvo.Data.Enum.Shared.PartyEnum.PARTY_INDEX;
using Position = Tarvo.Data.Enum.Shared.PartyEnum.POSITION_INDEX;

namespace Tarvo.Client.Tests.Party;

public sealed class PartyEditTests(ServerFixture server) : IDisposable
{
    /// <summary>
    /// xUnit builds the class anew for each test, so no test sees the party that another one left,
    /// and Dispose ends the game after it.
    /// </summary>
    readonly PartyGame _party = new(server);

    public void Dispose() => _party.Dispose();

    [Fact]
    public void A_unit_is_in_only_one_place()
    {
        _party.Tap("おまかせ");
        _party.Tap("編成する");
        var before = _party.UnitAt(PartyIndex.SubOne, Position.CenterTwo)!;
        _party.TapSlot(PartyIndex.SubOne, Position.CenterTwo);

        // A unit chosen in the list changes places with the one here.
        var (chosen, cell) = _party
            .Party.PartyUnits.Where(unit => unit is not null && unit != before)
            .Select(unit => (Unit: unit!, Cell: Cell(unit!)))
            .First(entry => entry.Cell is not null);
        // Read before the tap, since the exchange moves the chosen unit out of this place, and the
        // unit it displaces must then be found exactly there.
        var place = _party.PlaceOf(chosen);
        _party.Game.Tap(cell!);
        _party.Game.Idle();
        Assert.Equal(chosen.Id, _party.UnitAt(PartyIndex.SubOne, Position.CenterTwo)?.Id);
        Assert.Equal(place, _party.PlaceOf(before));

        // Releasing the list over a place only scrolls it.
        _party.Drag(Cell(chosen)!, PartyIndex.Main, Position.CenterTwo);
        Assert.Equal(chosen.Id, _party.UnitAt(PartyIndex.SubOne, Position.CenterTwo)?.Id);

        // Another tap removes it.
        _party.Game.Tap(Cell(chosen)!);
        _party.Game.Idle();
        Assert.Null(_party.UnitAt(PartyIndex.SubOne, Position.CenterTwo));
        _party.Tap("決定");

        // Units can be dragged to the other squad, but not to a row that isn't theirs.
        var (front, other) = (_party.UnitAt(PartyIndex.Main, Position.Front)!, _party.UnitAt(PartyIndex.SubOne, Position.Front)!);
        _party.Drag(PartyIndex.Main, Position.Front, PartyIndex.SubOne, Position.Front);
        // Both places are in the same squad but in different rows, so this drag must change
        // nothing. The two checks below therefore still see the result of the first drag alone.
        _party.Drag(PartyIndex.SubOne, Position.Front, PartyIndex.SubOne, Position.Back);
        Assert.Equal(front.Id, _party.UnitAt(PartyIndex.SubOne, Position.Front)?.Id);
        Assert.Equal(other.Id, _party.UnitAt(PartyIndex.Main, Position.Front)?.Id);
        _party.Tap("決定");

        // The squads are written to text before GetParty asks for the party again, so the
        // comparison isn't made with an object that the request may have changed. Text also
        // compares them place by place instead of by reference.
        var shown = Data.Json.RecordJson.Write(_party.Party.EditParty!.Squads);
        _party.Game.Wait(_party.Party.GetParty(_party.QuestCode));
        Assert.Equal(shown, Data.Json.RecordJson.Write(_party.Party.Party!.Squads));
        Assert.Empty(_party.Game.LinesOf(LogLevel.Error));
    }

    [Fact]
    public void The_button_that_forms_parties_tells_when_units_stay_at_home()
    {
        const string hint = "ユニットが待機中";
        _party.Game.Save("party-idle");
        Assert.True(_party.Game.Sees(hint));

        // A player who leaves a single place empty may have a reason.
        _party.Tap("おまかせ");
        _party.Tap("編成する");
        Assert.False(_party.Game.Sees(hint));
        _party.TapSlot(PartyIndex.Main, Position.Back);
        // The place was opened just before, so a tap on the cell of the unit already in it takes
        // the unit out. One empty place must not bring the hint back, but the reset below, which
        // empties them all, must.
        _party.Game.Tap(Cell(_party.UnitAt(PartyIndex.Main, Position.Back)!)!);
        _party.Tap("決定");
        Assert.False(_party.Game.Sees(hint));

        _party.Tap("リセット");
        _party.Tap("からにする");
        Assert.True(_party.Game.Sees(hint));
    }

    [Fact]
    public void A_double_click_on_a_choice_does_not_set_out()
    {
        _party.Tap("おまかせ");
        _party.Tap("編成する");
        // Choosing a unit and choosing a leader are both confirmed with "決定", so the same double
        // click is tried on both. The second round starts from the state that the first one left.
        foreach (var choose in (Action[])[() => _party.TapSlot(PartyIndex.Main, Position.Front), () => _party.Tap("リーダー")])
        {
            choose();
            _party.Game.Run(1);
            var decide = _party.Game.Labels().Last(static label => label.Text == "決定").Place;
            // Kept as a point, not as a label: the first tap closes the choice, and the second
            // must land on whatever has appeared at the same spot.
            var middle = decide.ToWorld(decide.Box.Center);
            _party.Game.Tap(middle);
            _party.Game.Tap(middle);
            _party.Game.Idle();
            Assert.Contains("出発", _party.Game.Texts());
            // The game would ask before setting out with an empty deck.
            Assert.False(_party.Game.Dialogs.IsShowAnyDialog());
        }
    }

    [Fact]
    public void A_double_click_chooses_the_unit_that_was_clicked_and_makes_it_leader()
    {
        _party.TapSlot(PartyIndex.SubOne, Position.CenterTwo);
        // Taken from further down the list, because a unit that is already in front wouldn't move
        // away from under the pointer.
        var unit = _party.Game.Get<UnitListModel>().FilteredUnits[3];
        // The list then moves it to the front, and another unit is under the pointer.
        _party.Game.DoubleClick(Cell(unit)!);
        Assert.Equal(unit.Id, _party.UnitAt(PartyIndex.SubOne, Position.CenterTwo)?.Id);

        _party.Tap("決定");
        _party.Tap("リーダー");
        _party.Game.DoubleClick(_party.Slot(PartyIndex.SubOne, Position.CenterTwo));
        Assert.Equal(unit.Id, _party.Party.LeaderDic[PartyIndex.SubOne]?.Id);
    }

    [Fact]
    public void A_party_is_formed_kept_emptied_restored_and_sent_to_battle()
    {
        _party.Tap("おまかせ");
        _party.Tap("編成する");
        var before = _party.Party.Party!.Squads.SelectMany(squad => squad.SquadUnits).Select(place => place.UnitID).ToArray();
        // The preset has to be saved before the reset, as it is what brings the units back further
        // down.
        _party.Tap("プリセット");
        _party.Tap("保存");
        _party.Tap("閉じる");
        _party.Tap("リセット");
        _party.Tap("からにする");
        _party.Tap("出発");
        // An empty party can't set out, so the scene must still be the editor.
        Assert.Equal(SceneCodes.PartyEdit, _party.Game.Scenes.CurrentSceneCode);
        _party.Tap("プリセット");
        _party.Tap("使う");
        _party.Tap("変える");
        _party.Tap("閉じる");
        // Take limits the comparison to as many places as there were at the start. Places that
        // come after them are not compared.
        Assert.Equal(
            before,
            _party.Party.Party!.Squads.SelectMany(squad => squad.SquadUnits).Select(place => place.UnitID).Take(before.Length)
        );

        // The deck is still empty, so the game asks.
        _party.Tap("出発");
        _party.Tap("キャンセル");
        _party.Tap("編集");
        // Each icon is looked up afresh by its seal, because a tap may rearrange the list. Three
        // taps fill three slots, and the count below tells them from empty ones by a SealID other
        // than 0.
        foreach (var seal in _party.Game.Get<SealModel>().Seals.Take(3))
        {
            _party.Game.Tap(
                _party
                    .Game.Find<EditSealListView>()
                    .Object.GetAllInChildren<SealIconPresenter>()
                    .First(icon => icon.CurrentSeal == seal)
                    .Object
            );
            _party.Game.Idle();
        }
        // Leaving the deck with changes brings up a question, and "保存する" answers it. Without that
        // answer the seals wouldn't be in the party when it sets out.
        _party.Game.Press(Key.Escape);
        _party.Tap("保存する");
        Assert.Equal(3, _party.Party.Party!.PartySeals.Count(slot => slot.SealID != 0));
        _party.Tap("出発");
        _party.Tap("開始する");
        _party.Game.Until(() => _party.Game.Get<Model.Battle.CoreModel>().BattleStartDTO is not null, "the battle");
        Assert.Equal(_party.QuestCode, _party.Game.Get<Model.Battle.CoreModel>().QuestCode);
    }

    [Fact]
    public void Filters_apply_once_confirmed_and_always_keep_to_the_row_of_the_place()
    {
        var list = _party.Game.Get<UnitListModel>();
        _party.TapSlot(PartyIndex.SubOne, Position.Back);
        // The number of units for this row without any filter, against which the later counts are
        // measured.
        var all = list.FilteredUnits.Count;
        _party.Tap("絞る");
        _party.Tap("赤");
        _party.Tap("やめる");
        Assert.Equal(all, list.FilteredUnits.Count);

        _party.Tap("絞る");
        _party.Tap("赤");
        _party.Tap("決定");
        // The upper bound shows that the filter removed somebody. The lower one matters for the
        // next check, as Assert.All passes on an empty list. With 12 units in all, 1 to 11 would
        // be accepted.
        Assert.InRange(list.FilteredUnits.Count, 1, all - 1);
        Assert.All(list.FilteredUnits, unit => Assert.Equal(UnitEnum.ELEMENT.Red, unit.UnitMaster.ElementType));

        // A kind that none of the red units listed here has. The colour filter is still on, so the
        // two together must find nobody, even if units of this kind exist in other colours.
        var strange = Enum.GetValues<UnitEnum.KIND>().Except(list.FilteredUnits.Select(static unit => unit.UnitMaster.Kind)).First();
        _party.Tap("絞る");
        _party.Tap(strange.GetValue<string>("LABEL")!);
        _party.Tap("決定");
        _party.Game.Save("party-nobody-found");
        Assert.True(_party.Game.Sees("ユニットが見つかりません"));

        _party.Tap("絞る");
        _party.Tap("リセット");
        _party.Tap("決定");
        Assert.Equal(all, list.FilteredUnits.Count);
        // Resetting the filters brings back the full count, but the row of the place isn't a
        // filter that the player can clear.
        Assert.All(list.FilteredUnits, unit => Assert.Equal(UnitEnum.POSITION.Back, unit.UnitMaster.PositionType));
    }

    /// <summary>The unit's cell in the list; null if the list doesn't show it.</summary>
    SceneObject? Cell(UnitDTO unit) =>
        _party
            .Game.Find<UnitSelectionView>()
            .Object.GetAllInChildren<SelectUnitIconPresenter>()
            .Find(icon => icon.EqualUnitByDTO(unit))
            ?.Object;
}
