namespace Tarvo.Model;

/// <summary>In an all-out battle, each unit and seal can fight only once.</summary>
partial class PartyModel
{
    HashSet<long>? _usedUnitIds = [];
    HashSet<long>? _usedSealIds = [];

    public bool HasUsedUnit => _usedUnitIds is { Count: > 0 };
    public bool HasUsedSeal => _usedSealIds is { Count: > 0 };

    /// <param name="usedParties">Null for every other quest.</param>
    public void SetAllOutBattleUsedParties(IReadOnlyList<AllOutBattlePartyDTO>? usedParties)
    {
        var any = usedParties is { Count: > 0 };
        _usedUnitIds = any ? [.. usedParties!.SelectMany(party => party.UsedUnitIDs)] : null;
        _usedSealIds = any ? [.. usedParties!.SelectMany(party => party.UsedSealIDs)] : null;
    }

    public bool CheckUsedUnit(long unitId) => _usedUnitIds?.Contains(unitId) == true;

    public bool CheckUsedSeal(long sealId) => _usedSealIds?.Contains(sealId) == true;

    /// <summary>Removes units and seals that have fought from the party, and moves the other seals to the front of the deck.</summary>
    public void ExcludeUsedUnitAndSeal()
    {
        if (Party is null || !(HasUsedUnit || HasUsedSeal))
            return;
        foreach (var unit in Party.Squads.SelectMany(squad => squad.SquadUnits).Where(unit => CheckUsedUnit(unit.UnitID)))
            unit.UpdateUnitID(0);
        if (HasUsedSeal)
            ExcludeUsedSeals(Party.PartySeals);
        EditParty = Party.DeepCopy();
        _isInDoubt = true;
    }

    /// <summary>Removes seals that have fought, and moves the others to the front.</summary>
    public void ExcludeUsedSeals(List<PartyDeckSealDTO> slots)
    {
        List<long> left = [.. slots.Select(slot => slot.SealID).Where(id => id > 0 && !CheckUsedSeal(id))];
        for (var i = 0; i < slots.Count; i++)
            slots[i].UpdateSealID(left.ElementAtOrDefault(i));
    }
}
