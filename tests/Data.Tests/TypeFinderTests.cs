namespace Tarvo.Data.Tests;

public sealed class TypeFinderTests
{
    interface IKind;

    interface INearKind : IKind;

    sealed class Direct : IKind;

    abstract class Half : IKind;

    sealed class Inherited : Half;

    sealed class ThroughAnInterface : INearKind;

    sealed class Stranger;

    [Fact]
    public void FindsWhatCanBeMadeAndIsOfTheKindHoweverItCameToIt() =>
        Assert.Equal([typeof(Direct), typeof(Inherited), typeof(ThroughAnInterface)], TypeFinder.Implementing<IKind>());

    [Fact]
    public void FindsByTheEndOfTheNameButNotWithinOthers()
    {
        Assert.Contains(typeof(TypeFinderTests), TypeFinder.EndingIn("FinderTests", typeof(TypeFinderTests).Assembly));
        Assert.Empty(TypeFinder.EndingIn(nameof(Stranger), typeof(TypeFinderTests).Assembly));
    }
}
