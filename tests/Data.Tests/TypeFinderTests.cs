/*
 * Checks both searches of TypeFinder against the small family of nested types declared here.
 */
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

    /// <summary>
    /// INearKind and the abstract Half are kinds too, but cannot be created and are left out.
    /// </summary>
    [Fact]
    public void Every_type_of_a_kind_that_can_be_created_is_found() =>
        Assert.Equal([typeof(Direct), typeof(Inherited), typeof(ThroughAnInterface)], TypeFinder.Implementing<IKind>());

    [Fact]
    public void Types_are_found_by_the_end_of_their_name_but_not_within_others()
    {
        Assert.Contains(typeof(TypeFinderTests), TypeFinder.EndingIn("FinderTests", typeof(TypeFinderTests).Assembly));
        // Stranger exists but is nested, so the search by name passes over it.
        Assert.Empty(TypeFinder.EndingIn(nameof(Stranger), typeof(TypeFinderTests).Assembly));
    }
}
