/*
 * Lets the player mark one of the drawn perks and confirm it, or pay to draw again. Show reads the
 * drawn perks of the target level from the model into _perks and the view; a click stores an index
 * into that list, and Decide sends the code found there. The view's close button is used for
 * drawing again, so here only a confirmed perk answers the dialog. Both requests go through Call,
 * which lets one run at a time.
 */
using Mirel.Engine;
using Mirel.MVRP.Data;
using R3;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Keeps one of the perks that were drawn, or draws others.</summary>
public sealed class PerkSelectDialogPresenter : BaseDialogPresenter
{
    [Inject]
    readonly PerkGrantModel _perkGrantModel;

    [Inject]
    readonly PassiveAbilityMasterModel _passiveAbilityMasterModel;

    [Inject]
    readonly ApplicationConfigModel _applicationConfigModel;

    [Inject]
    readonly PlayerDataModel _playerDataModel;

    readonly PerkChoiceView _view;
    PerkSelectDialogData? _data;
    /// <summary>
    /// The perks in the order in which the view shows them. _marked is an index into this list,
    /// with -1 for no choice, so the two must change together.
    /// </summary>
    IReadOnlyList<PassiveAbilityMaster> _perks = [];
    int _marked = -1;
    bool _isCalling;

    public PerkSelectDialogPresenter()
        : this(new PerkChoiceView("パークを えらぶ", "ひきなおす", "")) { }

    PerkSelectDialogPresenter(PerkChoiceView view)
        : base(view) => _view = view;

    /// <summary>
    /// Looked up on each use, so it reflects what the model holds at that moment. It is null
    /// without dialog data, since a missing target level equals no level, and also when the unit or
    /// level isn't found.
    /// </summary>
    PerkLevelDTO? Level =>
        _perkGrantModel.GetDtoUnitData(_data?.PerkGrantUnitData.UnitId ?? 0)?.PerkLevels.Find(level => level.Level == _data?.TargetLevel);

    /// <summary>Nothing for the first ones.</summary>
    int GemCost(PerkLevelDTO level) =>
        level.RepickCount < _applicationConfigModel.Config.FreeRepickCount ? 0 : _applicationConfigModel.Config.RepickGemCount;

    public override void Initialize(DialogData? data)
    {
        _data = data as PerkSelectDialogData;
        _view.ChooseObservable.Subscribe(index => _view.Mark(_marked = index));
        _view.DecideButtonObservable.Subscribe(_ => Decide());
        _view.CloseButtonObservable.Subscribe(_ => DrawAgain());
        Show();
    }

    void Show()
    {
        if (Level is not { } level)
            return;
        // The old index would point at a different perk in the new list, so the player has to
        // choose again after each draw.
        _marked = -1;
        // Draws without a master are dropped before the list is stored. Both the view and the
        // index use this shortened list, so they still agree.
        _perks =
        [
            .. level
                .PerkDrawingResults.Select(drawn => _passiveAbilityMasterModel.GetMaster(drawn.PassiveAbilityCode))
                .OfType<PassiveAbilityMaster>(),
        ];
        _view.Show([.. _perks.Select(static perk => (perk.Name, new string('★', perk.Rarity), perk.Description))]);
        // With a maximum of 5 and 2 draws used, 3 are left; at 0 the button is turned off.
        var left = _applicationConfigModel.Config.MaxRepickCount - level.RepickCount;
        _view.SetCloseButton($"ひきなおす 残り{left}回", left > 0);
    }

    void Decide()
    {
        if (_marked >= 0 && _data is { } data)
            Call(async () =>
                {
                    await _perkGrantModel.PerkConfirm(data.PerkGrantUnitData.UnitId, data.TargetLevel, _perks[_marked].Code);
                    this.PlaySound("levelup").Forget();
                    Answer(ButtonMode.CLOSE);
                })
                .Forget();
    }

    void DrawAgain()
    {
        if (Level is not { } level || level.RepickCount >= _applicationConfigModel.Config.MaxRepickCount)
            return;
        // With one free draw, a count of 0 costs nothing and a count of 1 costs the configured
        // gems. A free draw starts without a question, a paid one needs enough gems and then a
        // yes. Exactly the price is enough.
        var gems = GemCost(level);
        if (gems == 0)
            Repick();
        else if (_playerDataModel.Gem.TotalGem < gems)
            Utility.ShowToast("ジェムが 足りません", Object.Id);
        else
            ShowYesNoMessage("ひきなおす", $"ジェムを {gems:N0}個 つかいます。\nよろしいですか？", Repick).Forget();
    }

    void Repick() =>
        Call(async () =>
            {
                await _perkGrantModel.PerkRepick(_data!.PerkGrantUnitData.UnitId, _data.TargetLevel);
                // Show looks the level up again after the request, so the perks and the remaining
                // count come from the model's current data.
                Show();
            })
            .Forget();

    /// <summary>
    /// Drops a request while another is running; it doesn't queue it. The flag is set before the
    /// first await, so a second click during the request finds it set. It is cleared on failure
    /// too, so the player can try again.
    /// </summary>
    async Task Call(Func<Task> call)
    {
        if (_isCalling)
            return;
        _isCalling = true;
        try
        {
            await call();
        }
        finally
        {
            _isCalling = false;
        }
    }
}
