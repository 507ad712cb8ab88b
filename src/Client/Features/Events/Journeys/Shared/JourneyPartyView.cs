using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>Small figures in a row around the object's position, all in the same motion.</summary>
/// <param name="step">The distance between two figures.</param>
/// <param name="facesLeft">True on the way home.</param>
public sealed class JourneyPartyView(float step, float scale, bool facesLeft = false) : BaseView
{
    public const string Stand = "wait",
        Walk = "move",
        Cheer = "win";

    readonly List<Component> _unitParents = [];
    readonly List<ChipController> _sdUnits = [];
    string _motion = Stand;

    public IReadOnlyList<Component> UnitParents => _unitParents;

    /// <summary>Completes when each figure is shown or has failed to load.</summary>
    public Task CreateSDs(IEnumerable<string> assetNames)
    {
        var names = assetNames.Take(DefineValue.JOURNEY_MAX_ORGANIZE_UNIT).ToList();
        return Task.WhenAll([.. names.Select((name, index) => CreateSD(name, (index - (names.Count - 1) / 2f) * step))]);
    }

    public void PlayMotion(string motion)
    {
        _motion = motion;
        foreach (var unit in _sdUnits)
            unit.Play(motion, loop: true);
    }

    async Task CreateSD(string assetName, float x)
    {
        var place = new CanvasGroup { BlocksHits = false }.Placed(p => p.At(x, 0).LocalScale = new(facesLeft ? -scale : scale, scale, 1));
        _unitParents.Add(place);
        this.Put(place);
        if (await LoadPrefabAsset(assetName) is not { } template || IsGone)
            return;
        var unit = vInstantiate(template, place).Add(new ChipController { firstAnimName = _motion });
        unit.Initialize();
        _sdUnits.Add(unit);
    }
}
