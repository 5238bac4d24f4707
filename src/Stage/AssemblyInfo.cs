using System.Runtime.CompilerServices;

[assembly: InternalsVisibleTo("Stage.Tests")]
