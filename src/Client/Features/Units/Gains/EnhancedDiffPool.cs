namespace Tarvo.View;

/// <summary>Lets texts of gains rise from an area, each on a view that is used again.</summary>
/// <param name="startRange">The texts start anywhere inside it.</param>
public sealed class EnhancedDiffPool(SceneObject startRange) : IDisposable
{
    readonly ObjectPool<EnhancedDiffView> _pool = new(ObjectTemplate.Of<EnhancedDiffView>(), startRange);

    /// <summary>Ends when the text has gone.</summary>
    /// <param name="line">Its place among the texts that rise together.</param>
    public async Task Play(string diffText, int line = 0, int lines = 1)
    {
        var view = _pool.Rent();
        view.SetStartPosition(line, lines);
        view.SetDiffText(diffText);
        await view.PlayTween();
        _pool.Return(view);
        _pool.Shrink();
    }

    public void Dispose() => _pool.Dispose();
}
