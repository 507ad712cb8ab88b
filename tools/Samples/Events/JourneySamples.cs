/*
 * Registers a board with a panel for each journey status, two dialogs, and three directions
 * stopped at chosen moments. The dialogs and directions build a journey or party from the world's
 * tables and the player's units, store it in the model, and only then make the presenter that
 * reads it. The Journey method does by hand what loading would do: it fills the DTO, runs its
 * deserialisation hook and attaches the masters.
 */
using Tarvo.Model;
using Tarvo.Presenter;
using static Tarvo.Data.Enum.JourneyEnum;
using static Tarvo.Kit.SamplePlayer;

namespace Tarvo.Shared;

/// <summary>Journeys with the longest name, in each of their states.</summary>
sealed class JourneySamples : ISampleSource
{
    /// <summary>
    /// Searched anew at each read. MaxBy gives null for an empty table, so the world must contain
    /// at least one journey.
    /// </summary>
    static JourneyMaster Master => WholeWorld.World.Rows<JourneyMaster>().MaxBy(static row => row.Title.Length)!;

    public void AddSamples()
    {
        Samples.Add("journeys", static () => new Board());
        AddDialog<JourneyDetailDialogPresenter>("journey-detail", static () =>
            Get<JourneyDetailDialogModel>().SetSelectedJourney(Journey(STATUS.None))
        );
        AddDialog<JourneyDialogPresenter>("journey-progress", static () =>
            Get<JourneyDialogModel>().SetSelectedJourney(Journey(STATUS.OnJourney))
        );
        AddDirection("journey-start", DIRECTION_ENUM.StartJourney, 1);
        AddDirection("journey-suspend", DIRECTION_ENUM.SuspendJourney, 2.2f);
        AddDirection("journey-result", DIRECTION_ENUM.EndJourney, 2.4f);
    }

    /// <summary>
    /// The work sits in the template's factory, so nothing is prepared until the dialog is made.
    /// Enter comes before prepare, which reads the player, and prepare before the presenter.
    /// </summary>
    static void AddDialog<T>(string name, Action prepare)
        where T : Component, new() => Samples.AddDialog(name, new ObjectTemplate(name, () =>
            {
                Enter();
                prepare();
                return new T();
            }));

    static void AddDirection(string name, DIRECTION_ENUM direction, float moment) => Samples.AddDialog(name, new ObjectTemplate(name, () =>
            {
                Enter();
                // Only the ending direction gets a completion record; starting and suspending pass
                // null.
                var complete = direction == DIRECTION_ENUM.EndJourney ? new JourneyCompleteDTO { JourneyMaster = Master } : null;
                Get<JourneyDirectionModel>().SetData(Master, Party(), complete);
                return JourneyDirectionPresenter.TemplateOf(direction).Make();
            }), moment: moment);

    /// <summary>
    /// The player's first four units, or fewer if there are fewer. Journey calls this more than
    /// once and pairs the results by position, so the order must be stable.
    /// </summary>
    static IReadOnlyList<UnitDTO> Party() => [.. Get<UnitModel>().Units.Take(4)];

    static JourneyDTO Journey(STATUS status)
    {
        var units = Party().Select(static unit => unit.UnitMaster).ToList();
        var journey = new JourneyDTO
        {
            Status = status,
            StartTimeText =
                status == STATUS.None ? ""
                : status == STATUS.OnJourney ? "2031-05-14T11:59:00+09:00"
                : "2031-05-13T11:00:00+09:00",
            JourneyUnits = [.. Party().Select(static unit => new JourneyUnitDTO { UnitId = unit.Id })],
            JourneyBonusUnits = [.. units.Select(static unit => new JourneyBonusUnitDTO { UnitCode = unit.Code })],
            JourneySuccessConditions = [Condition(KIND.AttributeKind, 10), Condition(KIND.AttributeKind, 11), Condition(KIND.Kind, 1)],
        };
        // The object was never deserialised, so the hook is called by hand, after the start time's
        // text is in place.
        journey.OnAfterDeserialize();
        JourneyDropItemMaster[] drops =
        [
            .. WholeWorld.World.Rows<JourneyDropItemMaster>().DistinctBy(static drop => drop.ItemCode).Take(6),
        ];
        // The first drop is passed on its own and the rest as a list: six distinct items split
        // into one and five. At least one drop row is needed, or the index throws.
        journey.SetMasters(Master, drops[1..], drops[0]);
        foreach (var (slot, unit) in units.Index())
        {
            journey.JourneyUnits[slot].SetData(unit);
            // Slots 0 to 2 count as bonus units and slot 3 does not, so a full party of four shows
            // both looks.
            journey.JourneyBonusUnits[slot].SetData(unit, hasBonusUnit: slot < 3);
        }

        return journey;
    }

    static JourneySuccessConditionDTO Condition(KIND kind, int value)
    {
        var condition = new JourneySuccessConditionDTO { UnitAmount = 2 };
        condition.SetMaster(new() { Kind = kind, KindCode = $"{value}" });
        return condition;
    }

    sealed class Board : Component
    {
        protected override void OnCreated()
        {
            Place.Stretch();
            Enter();
            var list = new View.JourneyListView();
            this.Put(Ui.Desk(), list);
            // Goes through the enum itself, so a newly added status gets its panel without a
            // change here.
            foreach (var status in System.Enum.GetValues<STATUS>())
                list.CreatePanel(ObjectTemplate.Of<JourneyPanelPresenter>()).Get<JourneyPanelPresenter>()!.Initialize(Journey(status));
        }
    }
}
