using Tarvo.Model.Master;
using Tarvo.Presenter.Battle;

namespace Tarvo.Presenter.DirectionBattle;

/// <summary>A unit on the player's side of a staged battle. The name of its parent object determines its position.</summary>
public sealed class PlayerPartyUnitPresenter(float size) : BasePartyUnitPresenter(new(facesLeft: false, size), FighterPaths.OfPlayer())
{
    const float HUNDRED_FRACTION = 100;
    const string CodePrefix = "unit_";

    static readonly PartyEnum.POSITION_INDEX[] _namedPositions =
    [
        PartyEnum.POSITION_INDEX.Front,
        PartyEnum.POSITION_INDEX.CenterOne,
        PartyEnum.POSITION_INDEX.CenterTwo,
        PartyEnum.POSITION_INDEX.Back,
    ];

    [Inject]
    readonly UnitBattleInAnimationMasterModel _unitBattleInAnimationMasterModel;

    string _unitCode = "";

    public PartyEnum.PARTY_INDEX PartyIndex { get; private set; }
    public PartyEnum.POSITION_INDEX PositionIndex { get; set; }

    public void Initialize(PartyEnum.PARTY_INDEX partyIndex, string assetName)
    {
        PartyIndex = partyIndex;
        // Some assets are named after their unit's whole code.
        _unitCode = assetName.StartsWith(CodePrefix, StringComparison.Ordinal) ? assetName : CodePrefix + assetName;
        PositionIndex = _namedPositions.FirstOrDefault(position => Object.Parent?.Name.Contains($"{position}") == true, PositionIndex);
        CreateUnitSD($"unit_sd_{assetName}_Control");
    }

    /// <summary>Brings the unit in on one of its paths, with a random delay and speed. A unit without paths is there at once.</summary>
    public override async Task InAnimation()
    {
        await Wait.Until(() => IsLoaded, Gone);
        if (_unitBattleInAnimationMasterModel.GetUnitBattleInAnimationMasters(_unitCode) is not { Count: > 0 } ways)
        {
            _animatorPresenter.PlayAnimation(FighterPaths.Stand);
            return;
        }
        var random = Stage.Current.Random;
        var way = ways[random.Next(ways.Count)];
        var delay = random.Next(way.DelayMin, Math.Max(way.DelayMin, way.DelayMax) + 1);
        var speed = random.Next(way.SpeedMin, Math.Max(way.SpeedMin, way.SpeedMax) + 1);
        _animatorPresenter.SetAnimatorSpeed(speed > 0 ? speed / HUNDRED_FRACTION : 1);
        await Wait.Delay(delay, token: Gone);
        await PlayMoveAnimation(_animatorPresenter.Object.Get<Animator>()!.Has(way.Name) ? way.Name : FighterPaths.MoveIn);
        _animatorPresenter.SetAnimatorSpeed(1);
    }
}
