/*
 * Builds the row of faces and gives each its unit. The constructor puts every face into a slot of
 * its own, which stays inactive until the face has been initialized with a unit, so empty
 * positions remain invisible. Initialize chooses the units by the kind of battle and treats the
 * ace the same way in both.
 */
using Tarvo.Model.Battle;
using Tarvo.Shared;
using static Tarvo.Model.Battle.PlayerPartyModel;

namespace Tarvo.Presenter.Battle;

/// <summary>The faces with which the player uses special abilities: the main party and the ace.</summary>
public sealed class FacesPresenter : BasePresenter
{
    const float Step = 176;

    [Inject]
    readonly PlayerPartyModel _partyModel;

    readonly FacePresenter[] _facePresenters = [.. Enumerable.Range(0, MAX_FACE_UNIT_COUNT).Select(static i => new FacePresenter(i))];
    readonly FacePresenter _aceFacePresenter = new((int)POSITION_INDEX.ACE);

    public FacesPresenter()
    {
        foreach (var face in _facePresenters.Append(_aceFacePresenter))
        {
            var slot = new SceneObject($"Face{face.PositionIndex}") { Active = false };
            // Position 0 lies at 72, position 1 at 248 and so on, in steps of 176.
            slot.Place.Pin(0, 0).At(face.PositionIndex * Step + 72, 72);
            face.With(new TutorialObject(TutorialEnum.STATE.BATTLE, $"Face{(PartyEnum.POSITION_INDEX)face.PositionIndex}"));
            this.Put(slot.Put(face));
        }
    }

    public void Initialize()
    {
        if (_partyModel.CoreModel.IsAllOutBattle)
            SetAllOutBattleFaces();
        else
            SetDefaultFaces();
        if (_partyModel.GetUnit(PARTY_INDEX.ACE, POSITION_INDEX.ACE) is { } ace)
            _aceFacePresenter.Initialize(ace).Forget();
    }

    void SetDefaultFaces()
    {
        // A face whose position has no unit is skipped, and its slot stays hidden.
        foreach (var face in _facePresenters)
            if (_partyModel.GetUnit(PARTY_INDEX.MAIN, (POSITION_INDEX)face.PositionIndex) is { } unit)
                face.Initialize(unit).Forget();
    }

    void SetAllOutBattleFaces()
    {
        // Pairs by order, not by PositionIndex, and stops at the shorter of the two; a null leaves
        // that face empty.
        foreach (var (face, unit) in _facePresenters.Zip(_partyModel.GetCurrentFaceUnits()))
            if (unit is not null)
                face.Initialize(unit).Forget();
    }
}
