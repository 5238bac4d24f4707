using Xunit.Sdk;
using Xunit.v3;

// The stage is one a process, so its tests take turns.
[assembly: Parallelization(Mode = ParallelMode.None)]
