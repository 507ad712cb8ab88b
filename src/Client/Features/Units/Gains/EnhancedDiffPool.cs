namespace Tarvo.View;

/// <summary>Lets texts of gains rise from an area, each on a view that is used again.</summary>
/// <param name="startRange">The texts start anywhere inside it.</param>
public sealed class EnhancedDiffPool(SceneObject startRange) : IDisposable
{
    readonly List<EnhancedDiffView> _rising = [];
    readonly ObjectPool<EnhancedDiffView> _pool = new(ObjectTemplate.Of<EnhancedDiffView>(), startRange);

    /// <summary>Ends when the text has gone.</summary>
    /// <param name="line">Its place among the texts that rise together. The first one sends away those of an earlier step.</param>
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
