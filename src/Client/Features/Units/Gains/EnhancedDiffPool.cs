namespace Tarvo.View;

/// <summary>Lets texts about gains rise from an area. Their views are reused.</summary>
/// <param name="startRange">The texts start anywhere inside it.</param>
public sealed class EnhancedDiffPool(SceneObject startRange) : IDisposable
{
    readonly List<EnhancedDiffView> _rising = [];
    readonly ObjectPool<EnhancedDiffView> _pool = new(ObjectTemplate.Of<EnhancedDiffView>(), startRange);

    /// <summary>Completes when the text has disappeared.</summary>
    /// <param name="line">The text's index among those that rise together. The first one removes the texts of an earlier step.</param>
    public async Task Play(string diffText, int line = 0, int lines = 1)
    {
        if (line == 0)
            _rising.ForEach(static earlier => earlier.GiveWay());
        var view = _pool.Rent();
        _rising.Add(view);
        view.SetStartPosition(line, lines);
        view.SetDiffText(diffText);
        await view.PlayTween();
        _rising.Remove(view);
        _pool.Return(view);
        _pool.Shrink();
    }

    public void Dispose() => _pool.Dispose();
}
